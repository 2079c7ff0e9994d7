using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>One currency row of the result screen.</summary>
public class ResultCurrency : Component
{
    [Authored] public Label amount = null!;
    [Authored] public Image image = null!;

    public Label Amount => amount;

    public Image Image => image;
}
