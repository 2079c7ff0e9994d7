using Engine;
using Modules.General.Abstraction;

namespace Gameplay.Character;

/// <summary>Player of a transport's sound loops for idling, moving and climbing. A blank key is silence.</summary>
public sealed class TransportSoundManager : Component
{
    [Authored] public string idleLoopSoundKey = "", movingFrontLoopSoundKey = "", movingUpLoopSoundKey = "";

    string activeSoundKey = "";
    IAudioSourceWrapper? activeSound;
    Func<float> getActualAngle = static () => 0;

    public void Init(Func<float> getActualAngle) => this.getActualAngle = getActualAngle;

    public void UpdateState(TransportController.State state) => SetSound(state switch
    {
        TransportController.State.Movement when movingUpLoopSoundKey != "" && getActualAngle() > 0 => movingUpLoopSoundKey,
        TransportController.State.Movement or TransportController.State.InterStage => movingFrontLoopSoundKey,
        TransportController.State.Idle or TransportController.State.Win => idleLoopSoundKey,
        _ => "",
    });

    /// <summary>A level that is left is deactivated some time before it is destroyed.</summary>
    protected override void OnDisabled() => SetSound("");

    void SetSound(string key)
    {
        if (key == activeSoundKey) return;
        if (activeSound != null) Env.Instance?.Sound.Stop(activeSound);
        activeSoundKey = key;
        activeSound = string.IsNullOrWhiteSpace(key) ? null : Env.Instance!.Sound.Play(key);
    }
}
