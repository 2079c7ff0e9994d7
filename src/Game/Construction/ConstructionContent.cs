using Engine;

namespace Gameplay.Construction;

/// <summary>The templates of blocks, keys, hints and their effects.</summary>
sealed class ConstructionContent : ContentModule
{
    public override void Register()
    {
        ConstructionEffects.Register();
        KeyTemplate.Register();
        foreach (var kind in BlockKind.All) Assets.Register(kind.AssetPath, root => BlockTemplates.Build(root, kind));
        HintTemplate.Register();
    }
}
