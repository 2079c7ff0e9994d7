/*
 * Sets up a SoundsManager in code and puts controls for it on a page. Configure gives the manager
 * its tree of categories with their items, and Build then reads that tree to make one volume
 * slider for each category. Buttons go through the manager's static methods, and Play writes the
 * outcome of each item to the log. A reporter component on the manager's object watches the
 * current music on every frame and writes to the same log.
 */
using Engine;
using Engine.Sound;
using Modules.General.HelperClasses;

namespace Showcases;

/// <summary>
/// The older sound system: a tree of categories with volumes, items that pick their variants in different ways, and a playlist of
/// streamed OGG files that fade into each other.
/// </summary>
public sealed class SoundCategoriesShowcase : Showcase
{
    public const string Playlist = "Playlist";

    const string Everything = "Everything", Music = "Music", Effects = "Effects";
    const string Knock = "Knock", Sequence = "Sequence", Chord = "Chord", Echo = "Echo";
    const float FadeSeconds = 1, TrackSeconds = 4, Row = 76;
    const float VolumesTop = 140, VolumesHeight = 340, FirstVolumeY = 195;
    const float MusicHeadingY = 540, MusicY = 615, EffectsHeadingY = 710, EffectsY = 785, LogTop = 930;
    const int LogLines = 7;

    public override void Build()
    {
        var page = new ShowcasePage("Sound categories");
        // Configure is passed along so that the categories are there when the loop below reads
        // them.
        var manager = new SceneObject("Sounds").AddComponent<SoundsManager>(Configure);
        manager.AddComponent<SoundListener>();
        var log = page.AddLog(LogTop, LogLines);
        // The reporter has no log of its own, so the log must exist before this line and is handed
        // over as the component is added.
        manager.AddComponent<MusicReporter>(reporter => reporter.Log = log);

        page.AddSheet(VolumesTop, VolumesHeight);
        foreach (var (row, category) in manager.AudioCategories.Index())
            page.AddSlider(category.Name, FirstVolumeY + row * Row, category.Volume).Changed += volume => category.Volume = volume;
        // Takes the row after the last category: with three categories that is 195 + 3 * 76 = 423,
        // still on the sheet, which ends at 480. The setting is a "disable" flag, hence the
        // negation.
        page.AddSwitch("Audio", FirstVolumeY + manager.AudioCategories.Length * Row, true).Changed += isOn => manager.DisableAudio = !isOn;

        page.AddHeading("Streamed playlist", MusicHeadingY);
        page.AddButtons(MusicY, ("Play", () => SoundsManager.PlayMusic(Playlist)), ("Pause", () => SoundsManager.PauseMusic(FadeSeconds)),
            ("Resume", () => SoundsManager.UnpauseMusic()), ("Stop", () => SoundsManager.StopMusic(FadeSeconds)));

        page.AddHeading("Items", EffectsHeadingY);
        page.AddButtons(EffectsY, ("Never twice", () => Play(Knock, log)), ("In sequence", () => Play(Sequence, log)));
        page.AddButtons(EffectsY + Row, ("All variants", () => Play(Chord, log)), ("Late, one at a time", () => Play(Echo, log)));
        SoundsManager.PlayMusic(Playlist);
    }

    /// <summary>
    /// A null result means that no sound was started, which is logged as skipped. Otherwise the log
    /// names the variant picked and its pitch, which makes the pick modes visible.
    /// </summary>
    static void Play(string item, Action<string> log) =>
        log(SoundsManager.Play(item) is { } sound ? $"{item}: {sound.SubItem!.Name}, pitch {sound.Pitch:0.00}" : $"{item}: skipped");

    static void Configure(SoundsManager manager)
    {
        // Runs before the categories are assigned, so the tree below is the one that the manager
        // keeps.
        SoundObjectContent.AssignTo(manager);
        manager.AudioCategories =
        [
            new() { Name = Everything },
            new() { Name = Music, parentCategoryName = Everything, AudioItems = [MakePlaylist()] },
            new() { Name = Effects, parentCategoryName = Everything, AudioItems = MakeEffects() },
        ];
    }

    /// <summary>
    /// The two tracks take turns, and the fades are set on each track, not here.
    /// </summary>
    static SoundItem MakePlaylist() => new()
    {
        Name = Playlist,
        SubItemPickMode = SoundPickSubItemMode.Sequence,
        OverlapTime = TrackSeconds,
        subItems = [Track("lobby"), Track("level")],
    };

    /// <summary>
    /// Each item shows one way of picking. Knock leaves the mode at its default, Sequence steps
    /// through its notes, and Chord starts all notes .1 seconds apart. Echo waits half a second and
    /// allows one instance, so a press during that time is dropped instead of cutting the first one
    /// off.
    /// </summary>
    static SoundItem[] MakeEffects() =>
    [
        new() { Name = Knock, subItems = [Variant("DefaultButtonClick_1"), Variant("ButtonLarge_1"), Variant("Locked")] },
        new() { Name = Sequence, SubItemPickMode = SoundPickSubItemMode.Sequence, subItems = MajorTriad() },
        new()
        {
            Name = Chord,
            SubItemPickMode = SoundPickSubItemMode.Simultaneously,
            delayBetweenSubItemsInSequence = .1f,
            subItems = MajorTriad(),
        },
        new() { Name = Echo, Delay = .5f, MaxInstanceCount = 1, SkipWhenExeeded = true, subItems = [Variant("Funfares")] },
    ];

    /// <summary>
    /// Shifts of 0, 4 and 7 semitones make the root, major third and fifth from a single clip. Each
    /// call creates new sub-items, so Sequence and Chord do not share them.
    /// </summary>
    static SoundSubItem[] MajorTriad() => [.. new[] { 0, 4, 7 }.Select(semitones => Variant("BadgePop_1", semitones))];

    static SoundSubItem Variant(string sound, float semitones = 0) =>
        new() { clip = Assets.Load<SoundClip>($"sounds/{sound}"), PitchShift = semitones };

    /// <summary>
    /// Gives a link to the file in place of a loaded clip, unlike Variant, because the tracks are
    /// streamed.
    /// </summary>
    static SoundSubItem Track(string file) => new()
    {
        clipref = AssetLink.To($"StreamingAssets/Showcases/{file}"),
        AndroidIsStreaming = true,
        FadeIn = FadeSeconds,
        FadeOut = FadeSeconds,
    };

    /// <summary>Tells when the playlist goes on to its next track.</summary>
    sealed class MusicReporter : Component
    {
        public Action<string> Log = null!;

        SoundSubItem? track;

        protected override void OnFrame()
        {
            var current = SoundsManager.GetCurrentMusic()?.SubItem;
            // Logs changes only. The field starts as null, so silence at the beginning is not
            // reported, and "No music." appears only after a track has been current.
            if (current == track) return;
            track = current;
            Log(track == null ? "No music." : $"Music: {track.Name}.ogg");
        }
    }
}
