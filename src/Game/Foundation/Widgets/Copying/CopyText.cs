using Engine;
using Engine.Interface;

namespace Foundation;

/// <summary>Keeps a text the same as another one, such as its shadow.</summary>
public abstract class CopyText : Component
{
    [Authored] public Label source = null!, target = null!;

    protected override void OnCreated() => OnFrame();

    protected override void OnFrame() => target.Text = source.Text;
}
