using Engine;

namespace DevMenu;

/// <summary>A content that begins with the usual controls for filming: unlock all, hide the interface, set the background.</summary>
public abstract class OptionalDevContent : BaseDevContent
{
    protected OptionalDevContent(string[] backgrounds, int currentIndex, Color currentColor)
    {
        AddButtonWidget("Unlock all", "UNLOCK", OnUnlockAll);
        AddTumblerWidget("UI/UX", true, OnChangeUIUX);
        AddSwitchWidget("Background", backgrounds, currentIndex, OnChangeBackground);
        AddColorWidget("BackgroundColor", currentColor, OnChangeBackgroundColor);
        AddSeparator("Game settings");
    }

    protected abstract void OnUnlockAll();

    protected abstract void OnChangeUIUX(bool isActive);

    protected abstract void OnChangeBackground(string backgroundName);

    protected abstract void OnChangeBackgroundColor(Color backgroundColor);
}
