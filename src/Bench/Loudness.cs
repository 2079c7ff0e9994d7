using Engine;
using Engine.Rendering;
using Engine.Sound;
using Engine.Sound.Synthesis;
using Gameplay.Construction;
using Showcases.Robots;

namespace Bench;

/// <summary>
/// The loudest half second while bridges break and gems rain into the cart, when most sounds play at once. It is recorded from the mixer,
/// so it needs no sound device.
/// </summary>
sealed class Loudness : Benchmark
{
    const float LevelSeconds = 30;
    const int Frame = Mixer.Rate / 60;

    static readonly string[] levels = ["harbour2_chain_lvl_05", "bonus_gems_02"];

    /// <summary>Does nothing: no time is measured.</summary>
    public override void WarmUp() { }

    public override IEnumerable<Figure> Run()
    {
        using var world = new World();
        GameRandom.Seed = 1;
        Detail.IsHigh = false;
        Mixer.Current.HasOutput = true;
        // The game is played faster than music can be synthesized, so all of it is kept in memory from the start.
        var samples = SoundContent.Bank.Clips.Values.SelectMany(clip => clip.Variations).Select(clip => clip.Load()).ToArray();
        Task.WaitAll(samples);
        LevelVisit.StartGame(world);
        var failed = new HashSet<StageFile>();
        LevelPlayer.Make().Choice = stage => failed.Add(stage) ? stage.Mistake.Blocks : stage.Solutions[0];
        yield return new("loudness", levels.Max(level => Listen(world, level)), -14, "LUFS");
        GC.KeepAlive(samples);
    }

    static float Listen(World world, string level)
    {
        LevelVisit.Play(level);
        int length = (int)(LevelSeconds * Mixer.Rate);
        var sound = new Recording(level, [new float[length], new float[length]], Loops: false);
        float[] stereo = new float[Frame * 2];
        for (int start = 0; start + Frame <= length; start += Frame)
        {
            world.Advance(1 / 60f);
            Mixer.Current.Read(stereo);
            for (int i = 0; i < Frame; i++)
            {
                sound.Channels[0][start + i] = stereo[i * 2];
                sound.Channels[1][start + i] = stereo[i * 2 + 1];
            }
        }
        LevelVisit.GoToLobby(world);
        return Meter.Loudest(sound, .5f);
    }
}
