using Engine;
using Engine.Interface;

/// <summary>Makes the gallery's artifacts view-only: the tiles take pointer input on the tabs of skins and transports alone.</summary>
public sealed class BlockGalleryTabContentHelper : Component
{
    [Authored] public Toggle tabSkins = null!, tabTransprots = null!, tabArtifacts = null!;
    [Authored] public CanvasGroup tilesGroup = null!;

    protected override void OnCreated()
    {
        foreach (var tab in (Toggle[])[tabSkins, tabTransprots, tabArtifacts]) tab.Changed += _ => UpdateInput();
    }

    void UpdateInput() => tilesGroup.BlocksTouches = tabSkins.IsOn || tabTransprots.IsOn;
}
