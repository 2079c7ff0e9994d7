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
    public override void Build()
    {
        var host = new PackHost();
        var builder = CottageHost.Start(host);

        // What the close button leads to.
        var yard = Canvas.Make("Yard");
        Kit.Backdrop(yard.Transform, CottageOutside.Sky);
        var stage = Kit.Stage(yard.Transform);
        Kit.Text(stage, "THE COTTAGE", TextStyles.Title, 640).Rect.At(Anchors.Center, 0, 180);
        var status = Kit.Text(stage, "", TextStyles.Heading.At(38), 640);
        status.Rect.At(Anchors.Center, 0, 30);
        var enter = Kit.MainButton(stage, "{hammer} Enter");
        enter.Rect.At(Anchors.Center, 0, -100);

        var events = new ScreenStateEvents();
        events.OnHide += () => status.Text = builder.Proposal.CanShowAlert ? "There is work waiting!" : "Come back soon!";
        enter.Clicked += Visit;
        Visit();

        void Visit() => host.Ui.Show(UiScreenType.Builder2D, CottageHost.SettingsForVisit(builder), events);
    }
}
