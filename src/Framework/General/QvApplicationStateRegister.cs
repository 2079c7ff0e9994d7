using Engine;
using Modules.General.Native;

namespace Modules.General;

/// <summary>Tells when the application goes to the background, and when it comes back.</summary>
public static class QvApplicationStateRegister
{
    sealed class Register
    {
        public event Action<bool>? EnteredBackground;

        public Register() => QvActivity.OnChangeVisibleState += isVisible => EnteredBackground?.Invoke(!isVisible);
    }

    static readonly PerWorld<Register> register = new(() => new Register());

    /// <summary>True when it went, false when it is back.</summary>
    public static event Action<bool>? OnApplicationEnteredBackground
    {
        add => register.Value.EnteredBackground += value;
        remove => register.Value.EnteredBackground -= value;
    }
}
