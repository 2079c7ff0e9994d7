using System.Collections;

namespace Engine.Interface;

/// <summary>A system toast: a short message that takes no input and expires by itself. A new one replaces the previous one.</summary>
public sealed class SystemToast : Component
{
    /// <summary>Name of the template that shows toasts; it has an <see cref="ISystemToastView"/>.</summary>
    public const string Template = "SystemToast";

    public const float Seconds = 3;

    /// <summary>The sorting order, above system popups.</summary>
    const int Order = 32001;

    static readonly PerWorld<SystemToast?> current = new(() => null);

    /// <summary>The toast on the screen, or null.</summary>
    public static SystemToast? Current => current.Value == null ? null : current.Value;

    public string Text { get; private set; } = "";

    public static void Show(string text)
    {
        Destroy(Current?.SceneObject);
        var canvas = Canvas.Make(Template, Order);
        canvas.SceneObject.KeepAcrossScenes();
        if (Assets.Load<SceneObject>(Template) is { } template)
            Instantiate(template, canvas.Transform).GetComponent<ISystemToastView>()?.Show(text);
        current.Value = canvas.AddComponent<SystemToast>(toast => toast.Text = text);
    }

    protected internal override void OnCreated() => StartRoutine(Expire());

    IEnumerator Expire()
    {
        yield return Wait.RealSeconds(Seconds);
        Destroy(SceneObject);
    }
}

/// <summary>The view of a system toast.</summary>
public interface ISystemToastView
{
    void Show(string text);
}
