using Engine;

namespace ColorSchemeEditor;

/// <summary>Base of the settings assets that give access to a kind of target without a built-in one. It changes nothing itself.</summary>
public class SchemeAdapter : SettingsAsset, IColorAccess
{
    public virtual bool IsGradientApplicable => false;
    public virtual int ColorsCount => 1;

    public virtual void SetColor(EngineObject? target, Color[] colors) { }

    public virtual Color[]? GetColor(EngineObject? target) => null;

    public virtual string GetColorFieldNameByIndex(int index) => "Color";

    public virtual void SetGradient(EngineObject? target, Gradient? gradient) { }

    public virtual Gradient? GetGradient(EngineObject? target) => null;
}
