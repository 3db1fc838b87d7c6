/*
 * Gives the names and folders by which records find their files, here and at the backend. A
 * changed name no longer finds what was written under the old one. Some names stand inside others:
 * PublicSaveFile::IsPublic() searches a path for a name, so making "Mall.gd" public would also
 * open "CorpMall.gd", and "Challenge.gd" would open "CorpChallenge.gd". These are plain pointers:
 * compare them through std::string or std::string_view, since == between two of them compares
 * addresses.
 */
#pragma once

namespace Kelvane::Orvo {

// The names of the records' files. Coasters and a few others make theirs themselves.
inline constexpr const char *FILENAME_ACCOUNT = "Account.gd", *FILENAME_ACHIEVEMENTS = "Achievements.gd",
                            *FILENAME_CARD_INVENTORY = "CardInventory.gd", *FILENAME_CUSTOM_PROP = "CustomProp.gd",
                            *FILENAME_CHALLENGE = "Challenge.gd", *FILENAME_DAILY_LOGIN = "DailyLogin.gd", *FILENAME_SESSION = "Session.gd",
                            *FILENAME_MARKETING = "Marketing.gd", *FILENAME_MISSION = "Mission.gd",
                            *FILENAME_MINI_GAME_EVENT_LEADERBOARD = "MiniGameEventLeaderboard.gd", *FILENAME_PARK = "Park.gd",
                            *FILENAME_PARK_EXPANSIONS_STATES = "ParkExpansionStates.gd", *FILENAME_PARK_EXPERTS = "ParkExperts.gd",
                            *FILENAME_PLAYER_BASIC_INFO_SAVE_DATA = "PlayerBasicInfoSaveData.gd",
                            *FILENAME_PLAYER_BASIC_INFO_PLAYFAB = "PlayerBasicInfoSaveData.gd0",
                            *FILENAME_PLAYER_GIFTING_INFO_SAVE_DATA = "PlayerGiftingInfoSaveData.gd",
                            *FILENAME_CUSTOM_GIFT = "CustomGift.gd", *FILENAME_SHOP = "Shop.gd", *FILENAME_SIMULATION = "Simulation.gd",
                            *FILENAME_TUTORIAL = "Tutorial.gd", *FILENAME_WALLET = "Wallet.gd", *FILENAME_WORLD = "World.gd",
                            *FILENAME_LANDMARKS = "Landmarks.gd", *FILENAME_BILLBOARD = "Billboard.gd", *FILENAME_MALL = "Mall.gd",
                            *FILENAME_SCENARIO_GOAL = "ScenarioGoal.gd", *FILENAME_SCENARIO = "Scenario.gd",
                            *FILENAME_SCENARIO_RESEARCH = "ScenarioResearch.gd", *FILENAME_MINIGAMES = "MiniGames.gd",
                            *FILENAME_DYNAMIC_POPUPS = "DynamicPopups.gd", *FILENAME_CORPORATIONS = "Corporations.gd",
                            *FILENAME_CORPCHALLENGE = "CorpChallenge.gd", *FILENAME_QUINTORA = "Quintora.gd",
                            *FILENAME_QUINTORA_WHEEL = "QuintoraWheel.gd", *FILENAME_CORP_MALL = "CorpMall.gd",
                            *FILENAME_PLAYER_VISUAL_SETTINGS = "PlayerVisualSettings.gd", *FILENAME_PLAYER_STATS = "PlayerStats.gd",
                            *FILENAME_ENTERTAINERS_MINI_GAME = "EntertainersMiniGame.gd",
                            *FILENAME_SEASONAL_MINI_GAME = "SeasonalMiniGame.gd", *FILENAME_SEASONAL_EVENT = "SeasonalEvent.gd",
                            *FILENAME_SEASONAL_EVENT_MILESTONES = "SeasonalEventMilestones.gd",
                            *FILENAME_NOTIFICATIONS_SCHEDULED = "NotificationsScheduled.gd",
                            *FILENAME_CONVERSION_VALUES = "ConversionValues.gd", *FILENAME_TIME_SHIFTER = "TimeShifter.gd",
                            *FILENAME_CORP_CHALLENGE_MISSION = "CorpChallengeMission.gd";

// The backend's ending begins with this one, so a search for ".gd" also finds "Wallet.gd0"; only a
// test of the end tells the two apart.
inline constexpr const char* LOCAL_FILE_TYPE = ".gd";
inline constexpr const char* PLAYFAB_FILE_TYPE = ".gd0";  // a file's first entry on the backend
inline constexpr const char* BYO_ID = "_BYO";             // part of the names of coaster blueprints
// SaveManager::FolderOfPark() answers this only when no scenario is being played, as it asks for
// that first.
inline constexpr const char* WATER_PARK_SAVE_FOLDER_PATH = "WaterPark";
// Ends with a slash, unlike the folders beside it: a name can be appended as it is, while those
// need engine::JoinPath() or a slash of their own.
inline constexpr const char* CORP_CHALLENGE_PARK_SAVE_FOLDER_PATH = "Corporations/CorpChallenges/";
inline constexpr const char* BIG_PARK_CONVERSION_BACKUP_FOLDER = "BigParkConversionBackup";

}  // namespace Kelvane::Orvo
