#pragma once
#include <memory>
#include <string>

#include "engine/core/Callback.h"
#include "services/Installed.h"
#include "services/ServiceMood.h"

namespace engine {
class Picture;
}

namespace services {

// Where players may have an account that they can carry from device to device.
class SignInNetwork {
public:
    struct User {
        std::string id, name;
        std::string token;  // proves to the backend who has signed in
        std::shared_ptr<engine::Picture> picture;
    };
    virtual ~SignInNetwork() = default;
    virtual bool IsAvailable() const = 0;  // to this device at all
    // Answered once, on a later frame: whether somebody is signed in now.
    virtual void SignIn(engine::Callback<bool> answered) = 0;
    virtual void SignOut() = 0;
    virtual const User* GetUser() const = 0;  // none while nobody is signed in
};

class GamingNetwork : public SignInNetwork, public Installed<GamingNetwork> {};
class SocialNetwork : public SignInNetwork, public Installed<SocialNetwork> {};
class AppleNetwork : public SignInNetwork, public Installed<AppleNetwork> {};

// On a desktop nobody has an account there. A test gives one.
template <class Network>
class EmbeddedNetwork final : public Network {
public:
    using User = SignInNetwork::User;
    ServiceMood mood;
    std::unique_ptr<User> account;

    // The token that the embedded backend knows the account by.
    static std::string TokenOf(const std::string& id) { return "token of " + id; }
    void SetAccount(const std::string& id, const std::string& name) {
        account = std::make_unique<User>(User{id, name, TokenOf(id), nullptr});
    }

    bool IsAvailable() const override { return account != nullptr; }
    void SignIn(engine::Callback<bool> answered) override {
        mood.Answer([this, answered](Outcome o) {
            isSignedIn = o == Outcome::Answered && account;
            answered(isSignedIn);
        });
    }
    void SignOut() override { isSignedIn = false; }
    const User* GetUser() const override { return isSignedIn ? account.get() : nullptr; }

private:
    bool isSignedIn = false;
};

}  // namespace services
