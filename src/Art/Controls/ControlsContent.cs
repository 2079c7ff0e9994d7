using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>The templates of the engine's system popup and toast.</summary>
sealed class ControlsContent : ContentModule
{
    public override void Register()
    {
        Assets.Register(SystemPopup.Template, SystemPopupView.Build);
        Assets.Register(SystemToast.Template, SystemToastView.Build);
    }
}
