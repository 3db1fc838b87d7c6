/*
 * Registers two kinds of asset, one made on the spot and one made by a worker, and checks loading,
 * refusal, background loading and unloading through Assets. SetUp writes real files into an assets
 * folder inside the host's data folder, and one file beside it that must stay out of reach. Paths
 * are given without their ending, which follows from the type asked for. Background loads and
 * unloading come to their end while frames pass.
 */
#include "engine/resources/Assets.h"

#include <filesystem>
#include <fstream>
#include <thread>

#include "tests/EngineTest.h"

namespace engine {
namespace {

struct Note : Asset {
    std::string text;
};
// The constant exists only so that the call runs at start-up, before the tests. A maker that
// throws must lead to an error and an empty result, as the "broken" note shows.
const bool registered = Assets::Register<Note>(".note", [](std::string_view, std::string bytes) -> std::shared_ptr<Asset> {
    if (bytes == "broken") throw std::runtime_error("it is torn");
    auto note = Make<Note>();
    note->text = std::move(bytes);
    return note;
});

// A kind that takes long to make, and needs a note for it.
struct Song : Asset {
    std::string text;
    std::thread::id writer;
};
const bool registeredSongs =
    Assets::RegisterSlow<Song>(".song", [](const std::string&, const std::string& bytes, const Assets::FileReader& readFile) {
        // The outer function reads the note and keeps the id of its own thread; the function it
        // returns builds the song from both. The id therefore tells where the slow part ran.
        return [text = bytes + readFile("Notes/a.note").value(), writer = std::this_thread::get_id()] {
            auto song = Make<Song>();
            song->text = text;
            song->writer = writer;
            return song;
        };
    });

class AssetsTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        Write("Notes/a.note", "first");
        Write("broken.note", "broken");
        Assets::SetFolders({Host().DataFolder() + "/assets"});
        // Lands beside the assets folder, so the file does exist and a path to it is refused for
        // where it lies, not because it is missing.
        Write("../outside.note", "secret");
    }
    void Write(const std::string& path, const std::string& text) {
        const std::filesystem::path file = Host().DataFolder() + "/assets/" + path;
        std::filesystem::create_directories(file.parent_path());
        std::ofstream(file) << text;
    }
};

TEST_F(AssetsTest, AnswersNoneForWhatIsMissingBrokenOrForbidden) {
    EXPECT_EQ(Assets::Load<Note>("Notes/a")->text, "first");
    EXPECT_FALSE(Assets::Load<Note>("Notes/b")) << "in silence";
    EXPECT_FALSE(Assets::Load<Note>("Notes")) << "a folder";
    ExpectError("torn");
    EXPECT_FALSE(Assets::Load<Note>("broken"));
    const std::string outside = Host().DataFolder() + "/outside";
    // Three ways out: straight up, up through a folder that exists, and a full path. Each one must
    // raise an error of its own.
    for (const std::string& path : {std::string("../outside"), std::string("Notes/../../outside"), outside}) {
        ExpectError("refused");
        EXPECT_FALSE(Assets::Load<Note>(path)) << path;
    }
}

TEST_F(AssetsTest, ALoadInTheBackgroundAlwaysEnds) {
    ExpectError("refused");
    const auto found = Assets::LoadInBackground<Note>("Notes/a"), missing = Assets::LoadInBackground<Note>("Notes/b"),
               forbidden = Assets::LoadInBackground<Note>("../outside");
    // Missing and refused paths are not done at once either, so a caller can wait for each request
    // in the same way.
    EXPECT_FALSE(found->IsDone() || missing->IsDone() || forbidden->IsDone());
    Frames(2);
    EXPECT_TRUE(found->IsDone() && missing->IsDone() && forbidden->IsDone());
    ASSERT_TRUE(found->Get<Note>());
    EXPECT_FALSE(missing->Get<Note>() || forbidden->Get<Note>());
    // Both ways of loading give the same object, not two equal ones.
    EXPECT_EQ(found->Get<Note>(), Assets::Load<Note>("Notes/a"));
}

TEST_F(AssetsTest, AWorkerDoesWhatTakesLong) {
    Write("a.song", "my ");
    const auto request = Assets::LoadInBackground<Song>("a");
    // How long the worker takes is not fixed, so frames pass until it is done.
    ASSERT_TRUE(PassUntil([&] { return request->IsDone(); }));
    ASSERT_TRUE(request->Get<Song>());
    EXPECT_EQ(request->Get<Song>()->text, "my first");
    EXPECT_NE(request->Get<Song>()->writer, std::this_thread::get_id());
    Write("b.song", "your ");
    // Loading a slow kind directly gives the finished song within the call.
    EXPECT_EQ(Assets::Load<Song>("b")->text, "your first");
}

TEST_F(AssetsTest, UnloadsOnlyWhatNobodyHolds) {
    Write("b.note", "second");
    const auto held = Assets::Load<Note>("Notes/a");
    // The Ref only watches and does not keep the note alive, unlike the pointer above.
    const Ref<Note> seen = Assets::Load<Note>("b");
    Frames();
    EXPECT_TRUE(seen) << "nobody asked for it yet";
    // This only asks for unloading; the note goes while the next frame passes, so code still
    // running inside this frame keeps what it uses.
    Assets::UnloadUnused();
    EXPECT_TRUE(seen) << "not inside the call";
    Frames();
    EXPECT_FALSE(seen);
    EXPECT_EQ(Assets::Load<Note>("Notes/a"), held);
}

}  // namespace
}  // namespace engine
