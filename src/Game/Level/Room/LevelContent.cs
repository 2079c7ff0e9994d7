using Engine;

namespace Gameplay.Construction;

/// <summary>Registers a template for each level file below "content/levels".</summary>
sealed class LevelContent : ContentModule
{
    public override void Register()
    {
        Assets.AddLoader(file => LevelReader.Read(file.ReadText(), file.RelativeName), ".level");
        foreach (string level in Assets.In(LevelFile.Folder))
            Assets.Register(level, root => LevelTemplate.Build(root, Assets.Load<LevelFile>(level)!));
    }
}
