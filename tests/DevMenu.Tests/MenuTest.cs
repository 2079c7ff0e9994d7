using Engine;
using Engine.Interface;
using UaMenu.V2;

namespace DevMenu.Tests;

/// <summary>Base of the menus' tests: a pointer, a restart, and a record of the callbacks.</summary>
public abstract class MenuTest : WorldTest
{
    protected readonly List<object> Calls = [];

    protected static DevContent Menu => DevContent.Instance;
    protected static string DataFile => Path.Combine(Preferences.SaveFolder, DevContent.UaDataFilename);

    protected static T ViewOf<T>(WidgetModel? model) where T : WidgetView => (T)model!.widgetInstance!;

    protected static void Type(InputField field, string text)
    {
        EventSystem.Select(field.SceneObject);
        field.Text = text;
        EventSystem.Select(null);
    }

    protected void Record<T>(T value) => Calls.Add(value!);

    /// <summary>Destroys the menu, as a room switch does.</summary>
    protected void ReplaceMenu()
    {
        EngineObject.Destroy(Menu.SceneObject);
        Play();
    }

    /// <summary>Presses the middle of a control, moves right by each distance in pixels, and releases.</summary>
    protected void Drag(Component control, params float[] moves)
    {
        Play();
        var position = control.ScreenCenter();
        Pointers.Report(0, position, true);
        foreach (float move in moves) Pointers.Report(0, position += new Vector2(move, 0), true);
        Pointers.Report(0, position, false);
        Play();
    }

    protected void Click(Component control) => Drag(control);

    protected void Touch(int fingers, bool isDown)
    {
        for (int finger = 0; finger < fingers; finger++) Pointers.Report(finger, new(10, 10), isDown, isTouch: true);
        Play();
    }
}
