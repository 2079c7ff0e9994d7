using DevMenu;
using Engine;

namespace ColorSchemeEditor;

/// <summary>Opens the first-generation menu with the colour-scheme control, for a test scene.</summary>
public sealed class ColorSchemeTestMain : Component
{
    protected override void OnStarted() => DevMenuManager.Initialize(new TestCanvas());
}

/// <summary>The menu content of that scene.</summary>
public sealed class TestCanvas : BaseDevContent
{
    public TestCanvas() => AddColorSchemeWidget();
}
