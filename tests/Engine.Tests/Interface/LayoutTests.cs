using Engine.Interface;

namespace Engine.Tests.Interface;

public sealed class LayoutTests : InterfaceTest
{
    [Fact]
    public void ARowSharesOutWhatIsLeftAndFollowsItsChildren()
    {
        var row = Element("Row", 360, 600, 500, 100);
        row.AddComponent<HorizontalLayoutGroup>(group =>
        {
            group.Padding = new(10);
            group.Spacing = 5;
            group.SizesWidth = true;
            group.SizesHeight = true;
        });
        var fixedOne = Child("Fixed", element => element.PreferredSize = new(100, 60));
        var wide = Child("Wide", element =>
        {
            element.PreferredWidth = 50;
            element.FlexibleSize = new(1);
        });
        Play();
        Assert.Equal(new Vector2(100, 60), fixedOne.Size);
        Assert.Equal(new Vector2(375, 80), wide.Size);
        Assert.Equal(new Vector2(10 + 100 + 5 + 375 / 2f, -10 - 40), wide.AnchoredPosition);

        fixedOne.SceneObject.SetActive(false);
        Play();
        Assert.Equal(480, wide.Width);
        wide.SiblingIndex = 0;
        fixedOne.SceneObject.SetActive(true);
        Play();
        Assert.Equal(10 + 375 + 5 + 50, fixedOne.AnchoredPosition.X);

        RectTransform Child(string name, Action<LayoutElement> prepare)
        {
            var child = Element(name, 0, 0, 10, 10, row);
            child.AddComponent(prepare);
            return child;
        }
    }

    [Fact]
    public void AColumnThatFitsItsContentGrowsWithTheLinesOfAText()
    {
        var column = Element("Column", 360, 600, 300, 10);
        column.AddComponent<VerticalLayoutGroup>(group =>
        {
            group.SizesWidth = true;
            group.SizesHeight = true;
            group.SpreadsWidth = true;
            group.FitsHeight = true;
        });
        var label = Element("Text", 0, 0, 10, 10, column, hasImage: false).AddComponent<Label>(made => made.Wraps = true);
        label.Text = "One line";
        Layout.Rebuild(column);
        float oneLine = column.Height;
        Assert.Equal(label.Style.Size * label.Style.LineHeight, oneLine, .01f);
        label.Text = "Three lines of a text that is much longer than its column";
        Play();
        Assert.Equal(300, label.Rect.Width);
        Assert.Equal(3 * oneLine, column.Height, .01f);
    }

    [Fact]
    public void AGridFillsRowsFromTheTopLeft()
    {
        var grid = Element("Grid", 360, 600, 330, 50);
        grid.AddComponent<GridLayoutGroup>(group =>
        {
            group.CellSize = new(100, 40);
            group.Spacing = new(10, 5);
            group.FitsHeight = true;
        });
        var cells = Enumerable.Range(0, 5).Select(i => Element($"{i}", 0, 0, 1, 1, grid)).ToList();
        Play();
        Assert.Equal(new Vector2(110 + 50, -45 - 20), cells[4].AnchoredPosition);
        Assert.Equal(85, grid.Height);
    }
}
