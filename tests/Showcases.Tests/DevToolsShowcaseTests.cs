using DevMenu;
using Engine;
using Engine.Interface;
using Showcases.DevTools;

namespace Showcases.Tests;

/// <summary>The developer tools' showcases, with every control of their menus operated.</summary>
public sealed class DevToolsShowcaseTests : WorldTest
{
    [Theory]
    [InlineData(typeof(UaMenuShowcase), "Vector3 Field <2")]
    [InlineData(typeof(DevMenuShowcase), "Everything is unlocked.")]
    [InlineData(typeof(ConsoleShowcase), "RESERVED: 10 MB")]
    [InlineData(typeof(ColorSchemesShowcase), null)]
    [InlineData(typeof(MenuBridgeShowcase), null)]
    public void EveryControlCanBeOperated(Type showcase, string? expectedLine)
    {
        ((Showcase)Activator.CreateInstance(showcase)!).Build();
        Play(.2f);
        World.Scenes.Find<DraggableButton>()?.GetComponent<Button>()!.Click();
        Play();
        TakeLog();
        foreach (var canvas in World.Scenes.FindAll<Canvas>())
            foreach (var control in canvas.GetComponentsInChildren<Control>(includeInactive: true)) Operate(control);

        Assert.Empty(TakeErrors());
        if (expectedLine != null) Assert.Contains(TakeLog(), line => line.StartsWith(expectedLine, StringComparison.Ordinal));
    }

    /// <summary>Also shows the control: it may be on another page, or in a group that was collapsed.</summary>
    void Operate(Control control)
    {
        if (control == null) return;
        for (var parent = control.Transform; parent != null; parent = parent.Parent) parent.SceneObject.SetActive(true);
        switch (control)
        {
            case Dropdown list:
                foreach (int index in Enumerable.Range(0, list.Options.Count).Append(0)) list.Value = index;
                break;
            case Slider slider:
                slider.Value = slider.Max;
                slider.Value = (slider.Min + slider.Max) / 2;
                break;
            case InputField field:
                EventSystem.Select(field.SceneObject);
                field.Text = "2";
                EventSystem.Select(null);
                break;
            case Toggle toggle:
                toggle.IsOn = true;
                break;
            case Button button:
                button.Click();
                button.Click();
                break;
        }
        Play();
    }
}
