/*
 * Builds a ToolStage, installs its colour schemes and drives the stage from a V1Bridge content.
 * The constructor of OldContent makes every widget call, with callbacks that write to the stage,
 * then adds a palette tab for the colour scheme widget and finally activates the menu.
 */
using Engine;
using UaMenu.V2;
using UaMenu.V2.Tabs;

namespace Showcases.DevTools;

/// <summary>A content written with the first-generation menu's calls, shown by the UA menu.</summary>
public sealed class MenuBridgeShowcase : Showcase
{
    public override void Build()
    {
        var stage = new ToolStage();
        StageSchemes.Install(stage);
        _ = new OldContent(stage);
        Log.Info("F1 shows and hides the menu.");
    }

    sealed class OldContent : V1Bridge
    {
        public OldContent(ToolStage stage)
        {
            devContent.tabs.AddTab(TabIcon.Gear);
            AddSeparator("Old calls, new widgets");
            // Negates the whole vector, so the starting (15, 40, 0) becomes (-15, -40, 0) and a
            // second click restores it.
            AddButtonWidget("Cube", "TURN BACK", () => stage.Spin.speed = -stage.Spin.speed);
            AddSlider("Cube size", 1, .5f, 2, size => stage.Cube.LocalScale = new(size));
            AddTumblerWidget("Trail", true, isOn => stage.Trail.Enabled = isOn);
            AddDropdownWidget("Line", ["Shown", "Hidden"], index => stage.Line.Enabled = index == 0);
            AddRadiobuttonsWidget("Dot", ["Hidden", "Shown"], index => stage.Sprite.Enabled = index == 1, selected: 1);
            // The typed lambda parameter tells the two AddSwitchWidget calls apart: this one
            // receives the chosen text, the next one its index, where 0 gives scale 1 and 1 gives
            // scale 2.
            AddSwitchWidget("Icon", ["coin", "star", "key"], 1, (string icon) => stage.RichText.Text = $"Rich {{{icon}}} text");
            AddSwitchWidget("Ball", ["Small", "Large"], 0, (int index) => stage.Ball.LocalScale = new(index + 1));
            AddStaticCameraPresetsWidget();
            AddInputWidget("Text", text => stage.PlainText.Text = text);
            // Replaces all three components, so the tilt about X that the cube starts with is lost
            // once a number is entered.
            AddInputIntWidget("Spin, degrees a second", degrees => stage.Spin.speed = new(0, degrees, 0));
            AddInputFloatWidget("Trail seconds", seconds => stage.Trail.Lifetime = seconds);
            AddColorWidget("Background", stage.Camera.Background, color => stage.Camera.Background = color);
            AddColorSchemeWidget(devContent.tabs.AddTab(TabIcon.Palette));
            devContent.SetActive(true);
        }
    }
}
