using ColorSchemeEditor;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace DevMenu.Tests;

public sealed class FirstColorSchemeTests : MenuTest
{
    [Fact]
    public void RevertGivesEachMarkedObjectItsOwnColorAndThePresetKeepsTheEdit()
    {
        Image[] images = [Marked(Color.Red), Marked(Color.Green)];
        var scheme = new ColorScheme("Marked") { schemeType = SchemeType.UiImage, targetId = 7, colorSchemes = [new(1)] };
        Assets.Add(ColorSchemeStorage.FileName, new ColorSchemeStorage { schemes = [scheme] });
        DevMenuManager.Initialize(new TestCanvas());
        Click(DevCanvas.Prefab.Instance.buttonDevMenu);
        var editor = World.Scenes.Find<UIColorSchemesWidget>()!;
        editor.colorWidget.CurrentColor = Color.Blue;
        Assert.All(images, image => Assert.Equal(Color.Blue, image.Color));
        editor.revertButton.Click();
        Assert.Equal([Color.Red, Color.Green], images.Select(image => image.Color));
        Assert.Equal([Color.Blue], scheme.Presets[0].Colors);
    }

    [Fact]
    public void ALineTakesItsEndsFromTheColorsAndItsMiddleFromTheGradient()
    {
        var line = new SceneObject("Line").AddComponent<LineRenderer>();
        new ColorScheme { schemeType = SchemeType.LineRenderer, target = line }
            .Apply(new(2) { Colors = [Color.Red, Color.Blue], Gradient = new((0, Color.Black), (.5f, Color.Green), (1, Color.Black)) });
        Assert.Equal([Color.Red, Color.Green, Color.Blue], line.Colors.Keys.Select(key => key.Color));
    }

    [Fact]
    public void AMaterialTakesAsManyColorsAsThePresetHasAndGetsItsOwnBack()
    {
        var material = new Material(Shader.Flat);
        material.SetColor("_Other", Color.Green);
        var adapter = new MaterialSchemeAdapter { shaderProperties = ["_Color", "_Other"] };
        var scheme = new ColorScheme { target = material, schemeAdapter = adapter };
        scheme.Apply(new(1) { Colors = [Color.Red] });
        Assert.Equal([Color.Red, Color.Green], adapter.GetColor(material)!);
        Assert.True(scheme.IsNeedDrawSchemeAdapter);

        scheme.schemeAdapter = new SchemeAdapter();
        scheme.Apply(new(1) { Colors = [Color.Blue] });
        Assert.Equal(Color.Red, material.Color);
        scheme.schemeAdapter = adapter;
        scheme.RevertChanges();
        Assert.Equal(Color.White, material.Color);
    }

    [Fact]
    public void TheGradientPreviewStopsOneColumnShortOfTheEnd()
    {
        var texture = ShaderUtils.GenerateTextureFromGradient(new((0, Color.Black), (1, Color.White)), width: 4, height: 2);
        var reds = texture.Pixels.ToArray().Chunk(4).Select(pixel => MathF.Round(pixel[0] / 255f, 2));
        Assert.Equal([0, .25f, .5f, .75f, 0, .25f, .5f, .75f], reds);
    }

    static Image Marked(Color color)
    {
        var image = RectTransform.Make("Image").AddComponent<Image>(made => made.Color = color);
        var marker = image.AddComponent<ColorSchemeTargetMarker>();
        marker.target = image;
        marker.id = 7;
        return image;
    }
}
