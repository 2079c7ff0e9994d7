using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>The template of the kit's in-game screen: home, the level's progress, settings, and the keys below.</summary>
sealed class IngameContent : ContentModule
{
    const float BarWidth = 400, BarHeight = 44, KeysTop = 130;

    public override void Register() => UiItemTemplate.RegisterScreen<IngameScreenBase>(UiScreenType.Ingame, Build);

    static void Build(IngameScreenBase screen)
    {
        screen.settingsButton = ScreenParts.AddTopBar(screen);
        screen.homeButton = Kit.RoundButton(screen.Transform, "home", Tone.Water, TopBar.ButtonSize);
        screen.homeButton.Rect.At(Anchors.TopLeft, TopBar.ButtonInset, TopBar.Y);
        screen.progressBar = Widgets.Progress(screen.Transform, Tone.Go, BarWidth, BarHeight);
        ((RectTransform)screen.progressBar.Transform).At(Anchors.Top, 0, TopBar.Y);
        screen.keyComponents = [.. ScreenParts.AddKeys(screen.Transform, KeysTop)];
    }
}
