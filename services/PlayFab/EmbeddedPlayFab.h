#pragma once
#include "services/PlayFab/Backend.h"
#include "services/ServiceMood.h"

namespace services {

// One player's client to the game backend that lives in this process. A second player gets one with a session of his own:
//
//     EmbeddedPlayFab ben(std::make_shared<Session>(Session{ada.GetSession()->backend}));
class EmbeddedPlayFab final : public PlayFabClientAPI {
public:
    explicit EmbeddedPlayFab(std::shared_ptr<Session> s) : session(std::move(s)) {}
    // With a backend of its own, on this file and with this clock (in UTC).
    EmbeddedPlayFab(const std::string& file, std::function<engine::DateTime()> now)
        : EmbeddedPlayFab(std::make_shared<Session>(Session{std::make_shared<Backend>(file, std::move(now)), ""})) {}

    ServiceMood mood;
    const std::shared_ptr<Session>& GetSession() const { return session; }
    const std::string& PlayerId() const { return session->player; }
    void LogOut() { session->player.clear(); }
    const PlayFabSettings& Settings() const override { return settings; }
    bool IsClientLoggedIn() const override { return !session->player.empty(); }

    // ---- What the backend's operators do
    Database& Storage() { return session->backend->database; }
    void SetTitleData(const std::string& key, const std::string& value);
    void ForgetTitleData(const std::vector<std::string>& keys);  // none: all of them
    // A version of the game data, as its operators publish it: its tables by key, their list with hashes, and the version's number.
    void PublishTables(const std::string& version, const std::map<std::string, std::string>& tables);
    void AddToSegment(const std::string& playerId, const std::string& segmentId);
    void AddNews(const TitleNewsItem& news);
    // In the place of the backend's own: what a function answers, JSON text for its arguments' JSON text.
    void SetCloudFunction(const std::string& name, std::function<std::string(const std::string& parameter)> function) {
        session->backend->replacedFunctions[name] = std::move(function);
    }

protected:
    void Send(Call call) override;

private:
    PlayFabSettings settings;
    std::shared_ptr<Session> session;
};

}  // namespace services
