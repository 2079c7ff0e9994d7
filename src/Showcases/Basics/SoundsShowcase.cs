using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Sound;
using Modules.General.Abstraction;
using Modules.Sound;

namespace Showcases;

/// <summary>A board with every sound. A second press ends what goes on. Without a sound device all play briefly, in turn.</summary>
public sealed class SoundsShowcase : Showcase
{
    const float Wide = 322, High = 62, Gap = 14, Top = 150;

    static readonly (string Category, string Title, Tone Tone)[] groups =
    [
        ("music", "Music", Tone.Go), ("interface", "Interface", Tone.Water), ("rewards", "Rewards", Tone.Gold),
        ("blocks", "Blocks and world", Tone.Wood), ("voices", "Hero and goblins", Tone.Teal), ("steps", "Footsteps", Tone.Stone),
        ("ambience", "Loops", Tone.Cream),
    ];

    public override void Build()
    {
        var manager = EngineObject.Instantiate(Assets.Load<SoundManager>(SoundManagerContent.Manager)!);
        var canvas = Canvas.Make("Sounds");
        Kit.Ground(canvas.Transform, static paint => paint.Box(paint.Area.Widen(2), 0, Palette.Sky, Palette.FarGreen)).Rect.Fill();
        var stage = Kit.Stage(canvas.Transform);
        Kit.Text(stage, "Sounds", TextStyles.Title, 400).Rect.At(Anchors.TopLeft, 240, -76);
        var stop = Kit.RoundButton(stage, "mute", Tone.Danger);
        stop.Rect.At(Anchors.TopRight, -80, -76);
        stop.Clicked += manager.StopAll;

        var window = Kit.Group(stage, "Window").Fill(20, Top, 20, 20);
        window.SceneObject.AddComponent<RectMask>();
        var board = Kit.Group(window, "Board");
        float height = Fill(board, manager);
        board.Anchor(new(0, 1), Vector2.One, new(.5f, 1));
        board.SizeDelta = new(0, height);
        window.SceneObject.AddComponent<ScrollView>(view => (view.Content, view.Horizontal) = (board, false));
        stage.SceneObject.AddComponent<Parade>(parade => parade.Manager = manager);
    }

    /// <summary>Gives the height that the buttons need.</summary>
    static float Fill(RectTransform board, SoundManager manager)
    {
        float y = 0;
        foreach (var (category, title, tone) in groups)
        {
            var names = SoundContent.Bank.Names.Where(name => SoundContent.Bank.Find(name)!.Category == category).ToList();
            Kit.Text(board, $"{title} ({names.Count})", TextStyles.Heading, 600).Rect.At(Anchors.Top, 0, -y - 30);
            y += 66;
            for (int i = 0; i < names.Count; i++)
            {
                var key = new Key(manager, names[i]);
                var button = Kit.Button(board, names[i], tone, Wide, High, 24);
                button.Rect.At(Anchors.Top, (i % 2 - .5f) * (Wide + Gap), -y - i / 2 * (High + Gap) - High / 2);
                button.Clicked += key.Press;
            }
            y += (names.Count + 1) / 2 * (High + Gap) + 20;
        }
        return y;
    }

    /// <summary>One button of the board.</summary>
    sealed class Key(SoundManager manager, string name)
    {
        IAudioSourceWrapper? playing;

        public void Press()
        {
            if (playing is { Loop: true })
            {
                manager.StopSoundWithFade(playing, .4f);
                playing = null;
            }
            else playing = manager.Play(name, _ => playing = null);
        }
    }

    /// <summary>Where nobody can press or hear anything.</summary>
    sealed class Parade : Component
    {
        public SoundManager Manager = null!;

        readonly Queue<string> left = new(SoundContent.Bank.Names);

        protected override void OnFrame()
        {
            if (Mixer.Current.IsHeard || Time.Frame % 4 != 0 || !left.TryDequeue(out string? next)) return;
            Manager.StopAll();
            Manager.Play(next);
        }
    }
}
