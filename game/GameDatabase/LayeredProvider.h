#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "game/GameDatabase/IGameDataProvider.h"

namespace Kelvane::Orvo {

// Makes one table of what the layers of a provider answer.
class IGameDataCompactor {
public:
    // Asks the next layer and answers false when there is none left. Layers that are not asked for do nothing.
    using NextLayer = std::function<bool(std::shared_ptr<const void>& table)>;

    virtual ~IGameDataCompactor() = default;
    virtual std::shared_ptr<const void> Compact(const RowKind& kind, const NextLayer& next) = 0;
};

// Takes the first layer that has the table, even an empty one.
class FirstNonNullFoundCompactor final : public IGameDataCompactor {
public:
    std::shared_ptr<const void> Compact(const RowKind& kind, const NextLayer& next) override;
};

// Providers on top of one another, the most special one first.
class LayeredProvider final : public IGameDataProvider {
public:
    using Layers = std::vector<std::shared_ptr<IGameDataProvider>>;
    // Hears of a table that no layer has, once for each time it is asked for.
    using NotFoundAction = engine::Callback<const engine::Type&, const std::string&>;

    explicit LayeredProvider(Layers providers, NotFoundAction notFoundAction = {},
                             std::unique_ptr<IGameDataCompactor> layerCompactor = std::make_unique<FirstNonNullFoundCompactor>());

    const Layers& GetProviders() const { return providers; }
    void SetProviders(Layers layers) { providers = std::move(layers); }
    // A new provider of these layers with more below them. Later changes of one leave the other as it is.
    std::shared_ptr<LayeredProvider> CreateFromExpandBottom(const Layers& more, NotFoundAction notFoundAction = {}) const;

    std::shared_ptr<const void> FindTable(const RowKind& kind, std::string_view dataKey) override;

private:
    Layers providers;
    const NotFoundAction notFoundAction;
    const std::unique_ptr<IGameDataCompactor> layerCompactor;
};

}  // namespace Kelvane::Orvo
