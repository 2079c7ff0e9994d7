using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

public sealed class EarnedCurrencyData
{
    /// <summary>Shown as it is.</summary>
    public string counter = "";

    /// <summary>Null keeps the template's icon.</summary>
    public Sprite? icon;
}

/// <summary>One currency in the <see cref="CongratulationPopup"/>.</summary>
public sealed class EarnedCurrency : Component
{
    [Authored] public Label counter = null!;
    [Authored] public Image icon = null!;

    public void Initialize(EarnedCurrencyData data)
    {
        counter.Text = data.counter;
        if (data.icon != null) icon.ShowNative(data.icon);
    }
}
