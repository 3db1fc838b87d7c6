#pragma once

// Whether anybody hears what is mixed without a sound card. If not, it is silence, which costs next to nothing; sounds last as long as they
// should all the same.
namespace engine::Listening {

void Begin();  // for a test that looks at Speakers::Level
bool IsOn();

}  // namespace engine::Listening
