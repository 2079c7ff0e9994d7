using Engine;
using Engine.Interface;
using UaMenu.Constants;

namespace UaMenu.V2;

/// <summary>The menu's message popup, with a switch for not showing the message again.</summary>
public sealed class Popup : Component
{
    [Authored] public Label text = null!;
    [Authored] public TumblerView dontShowTumbler = null!;
    [Authored] public Button closeButton = null!;

    TumblerModel? tumblerModel;
    Action<bool>? callback;

    /// <param name="message">The text to show.</param>
    /// <param name="callback">Called when the popup is hidden, with true if the operator asked not to see it again.</param>
    public void Show(string message, Action<bool>? callback = null)
    {
        text.Text = message;
        this.callback = callback;
        tumblerModel ??= dontShowTumbler.Bind(new TumblerModel { Label = Labels.DontShowAgain });
        tumblerModel.Value = false;
        SceneObject.SetActive(true);
    }

    public void Hide()
    {
        SceneObject.SetActive(false);
        callback?.Invoke(tumblerModel!.Value);
    }

    protected override void OnCreated() => closeButton.Clicked += Hide;
}
