using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>The base of a screen with a play button.</summary>
public class MainScreenBase : UiScreen
{
    [Authored] public Button playButton = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        playButton.Clicked += PlayButton_OnClick;
    }

    protected override void OnDisabled()
    {
        playButton.Clicked -= PlayButton_OnClick;
        base.OnDisabled();
    }

    protected virtual void PlayButton_OnClick() { }
}
