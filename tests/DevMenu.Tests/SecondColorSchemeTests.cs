using Engine;
using Engine.Rendering;
using UaMenu.ColorSchemeEditor;
using UaMenu.V2;

namespace DevMenu.Tests;

public sealed class SecondColorSchemeTests : MenuTest
{
    readonly Material material = new(Shader.Flat);
    readonly ColorScheme scheme = new("Scheme");
    readonly Target target = new();

    public SecondColorSchemeTests()
    {
        for (int i = 0; i < 3; i++) scheme.AddPreset();
        scheme.AddTarget(target);
        target.materialSet.adapters.Add(new() { material = material, shaderParams = ["_Color", "_Other"] });
        target.materialSet.RecalculateDisplayParams(scheme, target);
        Assets.Add(nameof(ColorSchemeManager), new ColorSchemeManager { colorSchemes = [scheme] });
    }

    [Fact]
    public void OnlyTheActivePresetReachesMaterialsAndListeners()
    {
        var sprites = new Target { type = TargetTypes.SpriteRenderer };
        scheme.AddTarget(sprites);
        var sprite = new SceneObject("Sprite").AddComponent<SpriteRenderer>();
        var listener = sprite.AddComponent<ColorSchemeListener>();
        listener.colorSchemeId = scheme.id;
        listener.schemeTargetId = sprites.id;
        scheme.SetActivePreset(0);
        Play();
        scheme.SetColor(scheme.presets[1], target, 0, Color.Red);
        scheme.SetColor(scheme.presets[1], sprites, 0, Color.Blue);
        Assert.Equal((Color.White, Color.White), (material.Color, sprite.Color));
        scheme.SetActivePreset(1);
        Assert.Equal((Color.Red, Color.Blue), (material.Color, sprite.Color));
        scheme.SetColor(scheme.presets[1], sprites, 0, Color.Green);
        Assert.Equal((Color.Red, Color.Green), (material.Color, sprite.Color));
    }

    [Fact]
    public void APresetIsRebuiltFromItsSerializedLists()
    {
        var preset = scheme.presets[0];
        preset.SetColor(target.GetColorId(1)!, Color.Red);
        preset.OnBeforeSerialize();
        preset.colors.Clear();
        preset.OnAfterDeserialize();
        Assert.Equal([Color.White, Color.Red], preset.colors.Values);
    }

    [Fact]
    public void EditingKeepsThePresetsCompleteAndTheSameOneActive()
    {
        var active = scheme.presets[scheme.activePreset = 1];
        target.materialSet.adapters[0].shaderParams.RemoveAt(1);
        target.materialSet.RecalculateDisplayParams(scheme, target);
        scheme.RemovePreset(0);
        Assert.All(scheme.presets, preset => Assert.Equal([$"{target.id}.0"], preset.colors.Keys));
        Assert.Same(active, scheme.presets[scheme.activePreset]);
        scheme.RemoveTarget(target);
        Assert.All(scheme.presets, preset => Assert.Empty(preset.colors));
    }

    [Fact]
    public void TheWidgetEditsACopyOfTheActivePresetAndRestoresItFromTheFile()
    {
        scheme.presets[scheme.activePreset = 2].SetColor(target.GetColorId(0)!, Color.Green);
        ViewOf<ColorSchemeView>(Menu.AddWidget(new ColorSchemeModel())).colorWidget.colorPicker.Color = Color.Red;
        Menu.SaveData();
        // The file still has the colours of the parameter that goes.
        target.materialSet.adapters[0].shaderParams.RemoveAt(1);
        target.materialSet.RecalculateDisplayParams(scheme, target);
        ReplaceMenu();
        var editor = ViewOf<ColorSchemeView>(Menu.AddWidget(new ColorSchemeModel())).colorWidget;
        Assert.Equal(Color.Green, material.Color);
        Menu.LoadData();
        Assert.Equal((Color.Red, Color.Red), (material.Color, editor.colorPicker.Color));
        editor.RevertColor();
        Assert.Equal(Color.Green, material.Color);
    }
}
