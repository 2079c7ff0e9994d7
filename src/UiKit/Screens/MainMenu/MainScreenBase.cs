using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>The base of a screen with a play button.</summary>
public class MainScreenBase : UiScreen
{
    [Authored] public Button playButton = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        playButton.Clicked += PlayButton_OnClick;
    }

    protected virtual void PlayButton_OnClick() { }
}
