#pragma once

// Streets with rides, food and a few trees in the open park, so that guests come.
void BuildSmallPark();
