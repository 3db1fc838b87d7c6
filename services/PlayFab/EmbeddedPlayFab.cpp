#include "services/PlayFab/EmbeddedPlayFab.h"

#include "engine/core/Log.h"
#include "services/PlayFab/Neighbours.h"

namespace services {
namespace {

PlayFabError MakeError(int code, int httpCode, std::string message) {
    PlayFabError error;
    error.Error = code;
    error.HttpCode = httpCode;
    error.ErrorMessage = std::move(message);
    return error;
}

struct Answer {
    std::string result, player;  // who is logged in from now on
    std::optional<PlayFabError> refusal;
};

// The work is done as a whole or not at all, for whoever was logged in when the request was sent.
Answer ServeWhole(Backend& backend, const std::string& player, const std::string& call, const std::string& request) {
    CatchUp(backend);
    Caller caller{backend, player, backend.now()};
    Answer answer;
    const int refusals = backend.database.Refusals();
    try {
        backend.database.Together([&] {
            if (!call.starts_with("LoginWith") && !PlayerExists(caller, player))
                throw MakeError(NotAuthenticated, 401, "Must be logged in to call this method");
            answer.result = Serve(caller, call, request);
        });
    } catch (const PlayFabError& error) {
        answer.refusal = error;
    } catch (const std::exception& error) {
        engine::LogError("the backend failed at " + call + ": " + error.what());
        answer.refusal = MakeError(ServiceUnavailable, 503, "The service is not available");
    }
    // Neither "there is no such data" nor "it is kept" would be true.
    if (backend.database.Refusals() != refusals) answer.refusal = MakeError(ServiceUnavailable, 503, "The data can't be reached");
    answer.player = answer.refusal ? player : caller.player;
    return answer;
}

}  // namespace

// The work is done when the answer leaves, so a slow or offline backend has not seen the request yet.
void EmbeddedPlayFab::Send(Call call) {
    mood.Answer([session = session, player = session->player, call = std::move(call)](Outcome outcome) {
        Answer answer;
        if (outcome == Outcome::Answered || outcome == Outcome::Lost)
            answer = ServeWhole(*session->backend, player, call.name, call.request);
        if (outcome == Outcome::Offline || outcome == Outcome::Lost)
            answer.refusal = MakeError(ConnectionError, 0, "Cannot connect to destination host");
        else if (outcome == Outcome::Failed)
            answer.refusal = MakeError(ServiceUnavailable, 503, "The service is not available");
        if (answer.refusal) {
            answer.refusal->ApiEndpoint = "/Client/" + call.name;
            call.failed(*answer.refusal);
            return;
        }
        if (answer.player != player) session->player = answer.player;
        call.succeeded(answer.result);
    });
}

}  // namespace services
