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

    static Image Marked(Color color)
    {
        var image = RectTransform.Make("Image").AddComponent<Image>(made => made.Color = color);
        var marker = image.AddComponent<ColorSchemeTargetMarker>();
        marker.target = image;
        marker.id = 7;
        return image;
    }
}
