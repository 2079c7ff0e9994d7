using Engine.Interface;

namespace Art.Tests;

public sealed class SystemPopupViewTests : WorldTest
{
    [Fact]
    public void ASystemPopupIsShownAndAnswered()
    {
        int? answer = null;
        SystemPopup.Show("Title", "Text", ["Yes", "No"], place => answer = place);
        Play();
        var buttons = World.Scenes.FindAll<Button>();
        Assert.Equal(2, buttons.Count);
        buttons[0].Click();
        Assert.Equal(SystemPopup.Negative, answer);
        Play();
        Assert.Empty(World.Scenes.FindAll<Button>());
    }
}
