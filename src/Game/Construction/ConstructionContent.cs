using Engine;

namespace Gameplay.Construction;

/// <summary>The blocks, and the levels below "content/levels".</summary>
sealed class ConstructionContent : ContentModule
{
    public override void Register()
    {
        ConstructionEffects.Register();
        KeyTemplate.Register();
        foreach (var kind in BlockKind.All) Assets.Register(kind.AssetPath, root => BlockTemplates.Build(root, kind));
        HintTemplate.Register();
        Assets.AddLoader(file => LevelReader.Read(file.ReadText(), file.RelativeName), ".level");
        foreach (string level in Assets.In("levels"))
            Assets.Register(level, root => LevelTemplate.Build(root, Assets.Load<LevelFile>(level)!));
    }
}
