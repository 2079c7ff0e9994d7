using Engine;
using Engine.Sound;

/// <summary>Plays a track once, when its object first becomes active: the noise of a building site being cleared.</summary>
public sealed class FunFairDeconstructionSound : Component, ICheckedInTemplate
{
    /// <summary>A blank name plays nothing.</summary>
    [Authored] public string AudioTrack = "";

    void ICheckedInTemplate.Check(Action<string, string> report)
    {
        if (AudioTrack != "" && SoundContent.Bank.Find(AudioTrack) == null)
            report(nameof(AudioTrack), $"There is no sound \"{AudioTrack}\".");
    }

    protected override void OnStarted() => Env.Instance.Sound.Play(AudioTrack);
}
