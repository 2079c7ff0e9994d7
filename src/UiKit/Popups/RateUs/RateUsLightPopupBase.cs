using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>For a popup that only asks whether the player would rate the game.</summary>
public abstract class RateUsLightPopupBase : UiPopup
{
    [Authored] public Button closeButton = null!;
    [Authored] public Button rateButton = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        closeButton.Clicked += CloseButton_OnClick;
        rateButton.Clicked += RateButton_OnClick;
    }

    protected virtual void RateButton_OnClick() { }

    protected virtual void CloseButton_OnClick() { }
}
