/*
 * Ties asset names to the functions that build the menu, its tab parts and its widgets, so that
 * other code gets them by name from Assets. Register hands over delegates and calls no builder
 * itself.
 */
using Engine;

namespace UaMenu.V2;

/// <summary>Registers the templates of the UA menu. None is built before the menu is first used.</summary>
sealed class UaMenuContent : ContentModule
{
    /// <summary>
    /// MenuTemplate and WidgetTemplates load these parts by the same constants, so a name changed
    /// here stays in step on both sides.
    /// </summary>
    public const string TabHeader = "DevControls/TabHeader", TabPage = "DevControls/TabPage", RadioToggle = "DevControls/RadioToggle";

    public override void Register()
    {
        Assets.Register(DevContent.TemplateName, () => MenuTemplate.Menu().SceneObject);
        Assets.Register(TabHeader, () => MenuTemplate.Header().SceneObject);
        Assets.Register(TabPage, () => MenuTemplate.Page().SceneObject);
        Assets.Register(RadioToggle, () => DevMenu.Controls.FormControls.RadioToggle("Toggle").SceneObject);

        // The string is the lookup key and is independent of the builder's name: "WidgetGroup" is
        // built by Group.
        Add("AbTestWidget", WidgetTemplates.AbTest);
        Add("BuildInfoWidget", WidgetTemplates.BuildInfo);
        Add("ButtonWidget", WidgetTemplates.Button);
        Add("CameraUtilsWidget", WidgetTemplates.CameraUtilities);
        Add("ColorSchemeWidget", WidgetTemplates.ColorScheme);
        Add("ColorWidget", WidgetTemplates.Color);
        Add("DoubleButtonWidget", WidgetTemplates.DoubleButton);
        Add("DropdownWidget", WidgetTemplates.Dropdown);
        Add("InputWidget", WidgetTemplates.Input);
        Add("RadioWidget", WidgetTemplates.Radio);
        Add("SeparatorWidget", WidgetTemplates.Separator);
        Add("SliderWidget", WidgetTemplates.Slider);
        Add("SwitchWidget", WidgetTemplates.Switch);
        Add("TransformWidget", WidgetTemplates.Transform);
        Add("TumblerWidget", WidgetTemplates.Tumbler);
        Add("Vector2Widget", WidgetTemplates.Vector2);
        Add("Vector3Widget", WidgetTemplates.Vector3);
        Add("WidgetGroup", WidgetTemplates.Group);
    }

    /// <summary>
    /// The builders return different view types, and the covariant return type of Func lets one
    /// signature take them all.
    /// </summary>
    static void Add(string name, Func<Transform?, WidgetView> build) => Assets.Register(name, () => build(null).SceneObject);
}
