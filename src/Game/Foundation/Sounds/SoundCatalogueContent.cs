/*
 * Checks the sound catalogue by reflection: it walks the public fields of SoundHelper, takes the
 * track names from each and reports those that the sound bank doesn't know. Blank names are
 * skipped.
 */
using Engine;
using Engine.Sound;

namespace Foundation;

/// <summary>Every track of the catalogue must have a recipe.</summary>
public sealed class SoundCatalogueContent : ContentModule
{
    public override void Check(ContentReport report)
    {
        if (Assets.Settings<SoundHelper>() is not { } catalogue) return;
        // A single or bunch entry added as a public field is covered without a change here; fields
        // of other types yield no tracks.
        foreach (var field in typeof(SoundHelper).GetFields())
            foreach (string track in TracksOf(field.GetValue(catalogue)))
                if (!string.IsNullOrWhiteSpace(track) && SoundContent.Bank.Find(track) == null)
                    report.Add(nameof(SoundHelper), $"There is no sound \"{track}\" for {field.Name}.", $"\"{track}\"");
    }

    static IEnumerable<string> TracksOf(object? entry) => entry switch
    {
        SoundTrackSingle single => [single.Track],
        SoundTrackBunch bunch => bunch.Tracks,
        _ => [],
    };
}
