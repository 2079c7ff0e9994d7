/*
 * Opens a developer menu whose controls change a live ToolStage. Build hands a StageContent to the
 * menu manager and then clicks the menu's own button, so the menu is open from the start. The
 * constructor of StageContent chains the widgets, each with a callback that writes straight to the
 * stage, and the overrides answer the menu's general actions. The background names offered by the
 * menu and the colours applied later come from the same dictionary.
 */
using DevMenu;
using Engine;
using Engine.Interface;

namespace Showcases.DevTools;

/// <summary>The first-generation menu with a control of every kind and camera presets. Its button can be dragged about.</summary>
public sealed class DevMenuShowcase : Showcase
{
    /// <summary>
    /// The keys are both the names passed to the base constructor and the lookup in
    /// OnChangeBackground, so a new entry here needs no other change.
    /// </summary>
    static readonly Dictionary<string, Color> backgrounds = new()
    {
        ["Slate"] = Color.Hex(0x5C7FA8),
        ["Green screen"] = Color.Hex(0x00B140),
        ["Night"] = Color.Hex(0x14213D),
    };

    public override void Build()
    {
        DevMenuManager.Initialize(new StageContent(new()));
        DevCanvas.Prefab.Instance.buttonDevMenu.GetComponent<Button>()!.Click();
    }

    sealed class StageContent : OptionalDevContent
    {
        static readonly Vector3[] axes = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];

        readonly ToolStage stage;

        public StageContent(ToolStage stage) : base([.. backgrounds.Keys], 0, stage.Camera.Background)
        {
            // Assigned only after the base constructor has run, so the base call must use the
            // parameter; the overrides below read this field.
            this.stage = stage;
            // The radio index picks a unit vector scaled to 90: index 1, the initial choice, gives
            // (0, 90, 0). In the Stars callback the doubled braces leave a literal {star} marker,
            // so 3 becomes "{star} × 3".
            AddSlider("Cube size", 1, .5f, 2, size => stage.Cube.LocalScale = new(size))
                .AddRadiobuttonsWidget("Spin axis", ["X", "Y", "Z"], axis => stage.Spin.speed = axes[axis] * 90, selected: 1)
                .AddDropdownWidget("Line", ["Shown", "Hidden"], index => stage.Line.Enabled = index == 0)
                .AddInputWidget("Text", stage.PlainText.Text, text => stage.PlainText.Text = text)
                .AddInputIntWidget("Stars", 1, count => stage.RichText.Text = $"{{star}} × {count}")
                .AddInputFloatWidget("Trail seconds", stage.Trail.Lifetime, seconds => stage.Trail.Lifetime = seconds)
                .AddTumblerWidget("Menu button", true, ChangeDebugButtonVisibility)
                .AddSeparator("Camera")
                .AddStaticCameraPresetsWidget()
                .AddInputWidget("Preset alias", stage.Recorder.aliasEditor, alias => stage.Recorder.aliasEditor = alias)
                .AddButtonWidget("Camera preset", stage.Recorder.save, stage.Recorder.Save);
        }

        protected override void OnUnlockAll()
        {
            stage.CubeMaterial.Color = Art.Palette.Gold;
            stage.BallMaterial.Color = Art.Palette.Gold;
            Log.Info("Everything is unlocked.");
        }

        protected override void OnChangeUIUX(bool isActive) => stage.Canvas.SceneObject.SetActive(isActive);

        /// <summary>
        /// The name must be a key of backgrounds, or the indexer throws. The colour then goes
        /// through the same override as a directly chosen one.
        /// </summary>
        protected override void OnChangeBackground(string backgroundName) => OnChangeBackgroundColor(backgrounds[backgroundName]);

        protected override void OnChangeBackgroundColor(Color backgroundColor) => stage.Camera.Background = backgroundColor;
    }
}
