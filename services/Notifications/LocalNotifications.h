#pragma once
#include <string>
#include <vector>

#include "engine/core/DateTime.h"
#include "services/Installed.h"

namespace services {

// What the device shows while the game is closed. Plain calls to the system below: nothing is awaited.
class LocalNotifications : public Installed<LocalNotifications> {
public:
    struct Channel {
        std::string id, title, description;
    };
    struct Notification {
        std::string title, text;
        engine::DateTime time;  // the device's local one
        std::string channelId;
    };
    virtual bool AreEnabled() const = 0;
    virtual void AskPermission() = 0;
    virtual std::vector<Channel> GetChannels() const = 0;
    virtual void AddChannel(const Channel& channel) = 0;
    virtual void DeleteChannel(const std::string& id) = 0;
    virtual void Send(const Notification& notification) = 0;
    virtual void CancelAll() = 0;  // those to come and those that are shown
};

// Keeps them in memory, for a desktop shows none of a game that is closed.
class EmbeddedNotifications final : public LocalNotifications {
public:
    bool areEnabled = true;
    std::vector<Channel> channels;
    std::vector<Notification> sent;

    bool AreEnabled() const override { return areEnabled; }
    void AskPermission() override {}
    std::vector<Channel> GetChannels() const override { return channels; }
    void AddChannel(const Channel& channel) override { channels.push_back(channel); }
    void DeleteChannel(const std::string& id) override {
        std::erase_if(channels, [&](const Channel& channel) { return channel.id == id; });
    }
    void Send(const Notification& notification) override { sent.push_back(notification); }
    void CancelAll() override { sent.clear(); }
};

}  // namespace services
