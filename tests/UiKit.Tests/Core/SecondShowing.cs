using System.Reflection;
using Engine;
using Engine.Interface;
using Modules.UiKit;

namespace Tests;

/// <summary>Shows pooled screens and popups again after each of their buttons was used.</summary>
static class SecondShowing
{
    const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    const int Rounds = 8;

    /// <summary>
    /// Asserts that an item comes back with the flags and event handlers that it had before: one more handler pays twice, and a
    /// flag that stays set pays nothing.
    /// </summary>
    public static void Check(IUiManager ui, string type, IScreenSettings? settings)
    {
        Show();
        Close();
        var before = Show();
        for (int round = 0; round < Rounds; round++)
        {
            foreach (var button in Item()?.GetComponentsInChildren<Button>() ?? []) button.SendDoubleClick();
            World.Current.Run(1);
        }
        Close();
        Time.Now += TimeSpan.FromDays(1);                       // whatever is free once a day is free again
        var changes = Show().Except(before).ToList();
        Close();
        if (changes.Count > 0) Assert.Fail($"\"{type}\" comes back changed:\n{string.Join('\n', changes)}");

        List<string> Show()
        {
            ui.Show(type, settings, null);
            World.Current.Run(2);
            return StateOf(Item() ?? throw new InvalidOperationException($"\"{type}\" doesn't open."));
        }

        void Close()
        {
            while (ui.PopupManager.ActiveItems is [.., var popup])
            {
                ui.Hide(popup.ItemType.popupType!, null, null);
                World.Current.Run(1);
            }
            ui.Hide(type, null, null);
            World.Current.Run(1);
        }

        Component? Item() => ui.PopupManager.ActiveItems.Find(popup => popup.ItemType == type)
            ?? (ui.ScreenManager.GetActiveScreen<UiScreen>() is { } screen && screen.ItemType == type ? screen : (Component?)null);
    }

    static List<string> StateOf(Component item)
    {
        var state = new List<string>();
        foreach (var component in item.GetComponentsInChildren<Component>(includeInactive: true))
            for (var type = component.GetType(); type != null; type = type.BaseType)
                foreach (var field in type.GetFields(OwnFields))
                {
                    string name = $"{component.SceneObject.Path}: {type.Name}.{field.Name}";
                    if (field.FieldType.IsSubclassOf(typeof(Delegate)))
                        state.Add($"{name} has {((Delegate?)field.GetValue(component))?.GetInvocationList().Length ?? 0} handlers");
                    else if (component == item && field.FieldType == typeof(bool)) state.Add($"{name} is {field.GetValue(component)}");
                }
        return state;
    }
}
