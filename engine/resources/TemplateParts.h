#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/resources/TemplateText.h"

namespace engine {

// Puts the parts that lines name, templates of the folder "UI/Parts", in their places.
//
//     head : Header text="Build"           the part's first line, under this name; the part says where $text stands
//       title color=sun                    a line of the part by its name: what stands here is added to it, and wins
//       help*                              any other line is added where the part has "...", or else at its end
void IncludeParts(std::vector<TemplateLine>& lines, const std::function<void(int line, const std::string& what)>& problem);

}  // namespace engine
