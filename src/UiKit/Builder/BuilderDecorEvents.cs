namespace Modules.UiKit.Builder;

/// <summary>What happens to the decor of the builder.</summary>
public sealed class BuilderDecorEvents
{
    public event Action<DecorCell>? PreviewOpened;

    public void PreviewOpen(DecorCell cell) => PreviewOpened?.Invoke(cell);
}
