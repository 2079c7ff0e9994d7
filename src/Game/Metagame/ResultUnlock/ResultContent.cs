using Engine;
using Modules.UiKit;

namespace Metagame;

/// <summary>The templates of the result screen and its flying star.</summary>
sealed class ResultContent : ContentModule
{
    public override void Register()
    {
        UiItemTemplate.RegisterScreen<CustomResultUnlock>(UiScreenType.ResultUnlock, ResultTemplate.Build);
        Assets.Register(ResultTemplate.FlyingStar, ResultTemplate.MakeFlyingStar);
    }
}
