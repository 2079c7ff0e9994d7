using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace Metagame;

/// <summary>The player's coins in the upper left corner of a reward screen.</summary>
static class BoothPurse
{
    public static MoneyWidget Make(Transform screen)
    {
        var purse = Widgets.Money<CustomMoneyWidget>(screen);
        ((RectTransform)purse.Transform).At(Anchors.TopLeft, 112, -54);
        return purse;
    }
}
