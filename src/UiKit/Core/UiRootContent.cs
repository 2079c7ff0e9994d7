using System.Reflection;
using Engine;

namespace Modules.UiKit;

/// <summary>Registers the template of the UI root, and checks that the types that code shows through it exist.</summary>
sealed class UiRootContent : ContentModule
{
    public override void Register() => Assets.Register(UiRoot.Template, static () => UiRoot.Make([], []).SceneObject);

    /// <summary>Reports code that asks <see cref="IUiManager.Show"/> for a type without a template: nothing would open.</summary>
    public override void Check(ContentReport report)
    {
        foreach (var (caller, type) in ConstantArguments.Find(IsShow))
            if (!Assets.Exists(UiItemTemplate.Screens + type) && !Assets.Exists(UiItemTemplate.Popups + type))
                report.Add($"{caller.DeclaringType}.{caller.Name}", $"It shows \"{type}\", but no screen or popup has that type.");

        static bool IsShow(MethodBase method) => method.Name == nameof(IUiManager.Show)
            && (method.DeclaringType == typeof(IUiManager) || method.DeclaringType == typeof(UiManager));
    }
}
