#pragma once
#include <functional>
#include <map>

#include "engine/models/ModelPlan.h"
#include "engine/models/Sculptor.h"

namespace engine {

// Reads the text of a model, and those of the parts that it names. What is indented stands in the space of the line above it:
//
//     Flat_SkySwings tiles=3,3,4 main=teal second=cream detail=sun
//       lathe main second stripes=12 line=4:1.2,3:3,2.2:6,2.2:24,3.4:28
//       ball x12 lamp glow ring=13.8 at=0,1,0 size=0.9
//       moving at=0,27,0 spin=46
//         group #ParkEntityExtra
//           Kit_Rider red/sky/sun at=0,-14.2,0
//       lamp at=0,12,0 reach=24
//
// The first line has the size in "tiles" (length, width, height) and the default paints. "moves" stands there for what walks or drives.
//
//     box      size=x,y,z bevel=
//     lathe    line=radius:height,... from the lower outside up; sides= (up to six have corners) stripes= wave=height,count arc=from,to
//     ball     size=x,y,z from= to= (latitudes) rough=
//     limb     a=x,y,z b=x,y,z r= (for both ends, or for each)
//     tube     points=x:y:z,... closed=1, or hoop=radius arc=from,to; r= (several are spread over its way) sides= steps=
//     plate    line=x:y,... or shape= (star, heart, drop, flag, arrow, moon, bolt, gear, disc) with size=x,y; depth= bevel=
//     sign     text= size= r=
//     lamp     reach=
//     mark     #tag, where an effect plays
//     moving   an object of its own: spin= swing= rise= track= every= phase= lag= beat=, see Motion.h; "jump" leaves out the way back
//     group    nothing by itself. With a #tag it is an object of its own, which the game shows and hides
//
// Any other name is a model that serves as a part. One that names its own "main", "second" and "detail" keeps them, unless the line that
// uses it gives others; all others take those of their user.
//
// Each line takes at= turn= scale=, "both" for a mirrored one beside it, and x8 for copies: on a ring=radius,first angle,angle to the last
// or in a row with step=x,y,z, each turned further by twist=. Its words are colours of the palette, or "main", "second" and "detail".
// "red/cream" take turns from copy to copy, further words are stripes, "glow" shines at night, and "near" is not seen from afar.
class ModelReader {
public:
    // The text of another model; none when there is no such model.
    using PartReader = std::function<std::optional<std::string>(const std::string& name)>;
    ModelReader(PartReader r, ModelProblems& p) : readPart(std::move(r)), problems(p) {}

    // Without pieces when the text can't be read at all.
    ModelPlan Read(const std::string& name, const std::string& text);

private:
    struct File {
        std::string name;
        std::vector<TemplateLine> lines;
        bool isOpen = false;  // in the middle of being built
    };
    // What a line takes from those above it.
    struct Look {
        std::vector<Coat> coats{Coat()};
        uint8_t glow = 0;
        bool isOnlyNear = false;
        Coat paints[3]{{Color::WHITE, 1}, {Color::WHITE, 2}, {Color::WHITE, 3}};  // what "main", "second" and "detail" are
        const File* file = nullptr;
        size_t piece = 0;
    };

    File& Parse(const std::string& name, const std::string& text);
    void CheckKeys(const File& file, const TemplateLine& line);
    File* PartNamed(const std::string& name);
    void AddBelow(const TemplateLine& line, const Matrix4& place, const Look& look, int copy);
    void AddCopies(const TemplateLine& line, const Matrix4& above, const Look& look, int outerCopy);
    void AddOne(const ModelLine& line, const Matrix4& place, Look look, int copy);
    void AddContent(const ModelLine& line, const Matrix4& place, const Look& look, int copy);
    void AddShape(const ModelLine& line, const Matrix4& place, const Look& look);
    void AddPiece(const ModelLine& line, const Matrix4& place, const Look& look, int copy);
    void AddPart(const ModelLine& line, const Matrix4& place, Look look, int copy);
    void AddUsualMarks();
    static void TakeWords(const ModelLine& line, Look& look, int copy);
    static Coat CoatNamed(const ModelLine& line, const std::string& name, const Look& look);

    PartReader readPart;
    ModelProblems& problems;
    std::map<std::string, File> files;
    ModelPlan plan;
};

}  // namespace engine
