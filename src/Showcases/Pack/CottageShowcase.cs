using Art.Controls;
using Art.Events;
using Engine;
using Engine.Interface;
using Modules.UiKit;
using Modules.UiKit.FlowKit;
using Modules.UiKit.FlowKit.Tessel.Builder;

namespace Showcases;

/// <summary>The room builder as a small game. With "--save" it is all there after a restart, and the income has grown.</summary>
public sealed class CottageShowcase : Showcase
{
    const float TextWidth = 640, TitleY = 180, StatusFontSize = 38, StatusY = 30, ButtonY = -100;

    public override void Build()
    {
        var host = new PackHost();
        var builder = CottageHost.Start(host);

        // What the close button leads to.
        var yard = Canvas.Make("Yard");
        Kit.Backdrop(yard.Transform, CottageOutside.Sky);
        var stage = Kit.DesignFrame(yard.Transform);
        Kit.Text(stage, "THE COTTAGE", TextStyles.Title, TextWidth).Rect.At(Anchors.Center, 0, TitleY);
        var status = Kit.Text(stage, "", TextStyles.Heading.At(StatusFontSize), TextWidth);
        status.Rect.At(Anchors.Center, 0, StatusY);
        var enter = Kit.MainButton(stage, "{hammer} Enter");
        enter.Rect.At(Anchors.Center, 0, ButtonY);

        var events = new ScreenStateEvents();
        events.OnHide += () => status.Text = builder.Proposal.CanShowAlert ? "There is work waiting!" : "Come back soon!";
        enter.Clicked += Visit;
        Visit();

        void Visit() => host.Ui.Show(UiScreenType.Builder2D, CottageHost.SettingsForVisit(builder), events);
    }
}
