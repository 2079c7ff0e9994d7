/*
 * Lists the tracks of the game's sounds as public fields, which SoundCatalogueContent reads by
 * reflection, so each name that isn't blank needs a sound in the bank.
 */
using Engine;

/// <summary>The catalogue of the game's sounds.</summary>
public sealed class SoundHelper : SettingsAsset
{
    public SoundTrackSingle Key = new();
    public SoundTrackSingle PartIn = new(), PartOut = new(), PartTakeToField = new();
    public SoundTrackBunch BreakWood = new(), CreakWood = new();
    public SoundTrackBunch Balls = new();
    public SoundTrackSingle BallsSetup = new();
    public SoundTrackBunch CharWaterHit = new();

    /// <summary>A blank name is silent.</summary>
    public void Play(string trackName) { }

    public void Play(string trackName, Vector3 position) { }
}
