/*
 * Builds a scrolling board with a button for each sound of the listed categories, all played
 * through one SoundManager instance. Build makes the manager first, since the stop button, the
 * sound buttons and the auto player share it. AddButtons fills the board and returns the height
 * that the scroll view needs. Each SoundButton remembers what it started, while the AutoPlayer
 * works through its own queue of names when there is no audio output.
 */
using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Sound;
using Modules.General.Abstraction;
using Modules.Sound;

namespace Showcases;

/// <summary>A button for every sound; a second press fades a loop out. Without an audio device, all sounds play briefly in turn.</summary>
public sealed class SoundsShowcase : Showcase
{
    const float TitleX = 240, TitleWidth = 400, HeaderY = -76, StopX = -80;
    const float ListTop = 150, ListMargin = 20, HeadingWidth = 600, HeadingCenter = 30, HeadingHeight = 66, GroupGap = 20;
    const float ButtonWidth = 322, ButtonHeight = 62, ButtonFontSize = 24, Gap = 14;
    const float FadeSeconds = .4f;

    /// <summary>
    /// The first value must equal the category in the sound bank, as it selects the sounds. The
    /// order here is the order on the board, and a category missing here gets no buttons.
    /// </summary>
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
        ShowcasePage.AddBackdrop(canvas);
        var stage = Kit.DesignFrame(canvas.Transform);
        Kit.Text(stage, "Sounds", TextStyles.Title, TitleWidth).Rect.At(Anchors.TopLeft, TitleX, HeaderY);
        var stop = Kit.RoundButton(stage, "mute", Tone.Danger);
        stop.Rect.At(Anchors.TopRight, StopX, HeaderY);
        stop.Clicked += manager.StopAll;

        var window = Kit.Group(stage, "Window").Fill(ListMargin, ListTop, ListMargin, ListMargin);
        window.SceneObject.AddComponent<RectMask>();
        var board = Kit.Group(window, "Board");
        // The height is known only once the buttons are laid out, so the board is sized after this
        // call.
        float height = AddButtons(board, manager);
        // Stretches the board across the window and hangs it from the top edge, so that its height
        // extends downwards. The zero width in SizeDelta then means "as wide as the window".
        board.Anchor(new(0, 1), Vector2.One, new(.5f, 1));
        board.SizeDelta = new(0, height);
        window.SceneObject.AddComponent<ScrollView>(view =>
        {
            view.Content = board;
            view.Horizontal = false;
        });
        stage.SceneObject.AddComponent<AutoPlayer>(player => player.Manager = manager);
    }

    /// <summary>Adds each category's heading and buttons, and returns their total height.</summary>
    static float AddButtons(RectTransform board, SoundManager manager)
    {
        float y = 0;
        foreach (var (category, title, tone) in groups)
        {
            var names = SoundContent.Bank.Names.Where(name => SoundContent.Bank.Find(name)!.Category == category).ToList();
            Kit.Text(board, $"{title} ({names.Count})", TextStyles.Heading, HeadingWidth).Rect.At(Anchors.Top, 0, -y - HeadingCenter);
            y += HeadingHeight;
            for (int i = 0; i < names.Count; i++)
            {
                var sound = new SoundButton(manager, names[i]);
                var button = Kit.Button(board, names[i], tone, ButtonWidth, ButtonHeight, ButtonFontSize);
                // Two columns: i % 2 picks the side, 168 units left or right of the middle, and
                // the whole-number division i / 2 picks the row. For i = 3 that is the right
                // column and the second row, 76 units below the first.
                button.Rect.At(Anchors.Top, (i % 2 - .5f) * (ButtonWidth + Gap), -y - i / 2 * (ButtonHeight + Gap) - ButtonHeight / 2);
                button.Clicked += sound.Press;
            }
            // Rounds up, so that an odd last button gets a full row: 5 sounds take 3 rows, 3 * 76
            // + 20 = 248 units.
            y += (names.Count + 1) / 2 * (ButtonHeight + Gap) + GroupGap;
        }
        return y;
    }

    /// <summary>One button of the board.</summary>
    sealed class SoundButton(SoundManager manager, string name)
    {
        /// <summary>
        /// What this button started last, or null once it has ended or been told to fade.
        /// </summary>
        IAudioSourceWrapper? playing;

        public void Press()
        {
            // Only a loop is stopped by a second press. A sound that ends by itself is simply
            // started again.
            if (playing is { Loop: true })
            {
                manager.StopSoundWithFade(playing, FadeSeconds);
                // Cleared at once, without waiting for the fade, so that the next press starts the
                // loop anew.
                playing = null;
            }
            else playing = manager.Play(name, _ => playing = null);
        }
    }

    /// <summary>Plays each sound in turn where there is no audio device, so that automated runs reach all of them.</summary>
    sealed class AutoPlayer : Component
    {
        const int FramesPerSound = 4;

        public SoundManager Manager = null!;

        readonly Queue<string> remaining = new(SoundContent.Bank.Names);

        protected override void OnFrame()
        {
            // TryDequeue stands last because it removes a name: frames that play nothing must not
            // use one up. With 4 frames per sound, 50 sounds take about 200 frames, and then the
            // empty queue ends the run.
            if (Mixer.Current.HasOutput || Time.Frame % FramesPerSound != 0 || !remaining.TryDequeue(out string? next)) return;
            Manager.StopAll();
            Manager.Play(next);
        }
    }
}
