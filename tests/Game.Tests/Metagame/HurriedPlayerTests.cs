using Engine;
using Engine.Interface;
using Showcases.Robots;
using StartUp;
using State = Gameplay.GameplayRoomState.State;

namespace Game.Tests.Metagame;

/// <summary>
/// A player who clicks through all that comes between two levels, five times a second on one spot. When that leads nowhere, he goes
/// to another button.
/// </summary>
public sealed class HurriedPlayerTests : WorldTest
{
    const int Levels = 8;
    const float Pause = .2f, Seen = .5f, Patience = 2, LongestGame = 1500;

    /// <summary>When each button came into view: at least half opaque, and uncovered.</summary>
    readonly Dictionary<Button, double> inViewSince = [];

    static bool IsBetweenLevels => GameplayRoom.Current?.Controller is not { SceneObject.ActiveSelf: true }
        || GameplayRoom.CurrentState is >= State.LevelFinishingCameraMoving and <= State.Quit;

    [Fact]
    public void HeSeesEachButtonForHalfASecondBeforeHeTakesIt()
    {
        MainScene.Start();
        LevelPlayer.Make();
        WaitFor(() => GameplayRoom.CurrentState != null);
        var taken = new HashSet<string>();
        var spot = Vector2.Zero;
        double nextClick = 0, lastSuccess = 0;
        while (Env.Instance.Inventory.Level <= Levels)
        {
            Assert.True(Time.Real < LongestGame, $"Nothing goes on after {Env.Instance.Inventory.Level} levels.");
            Play();
            LookForButtons();
            double now = Time.Real;
            if (!IsBetweenLevels || now < nextClick) continue;
            nextClick = now + Pause;
            if (now - lastSuccess > Patience && inViewSince.Count > 0)
            {
                lastSuccess = now;
                spot = inViewSince.Keys.ElementAt(GameRandom.Range(0, inViewSince.Count)).ScreenCenter();
                Touch(spot, isDown: false);
                nextClick = now + 1;                            // who goes to a button that has just appeared may click at once
                continue;
            }
            Touch(spot);
            if (World.Scenes.FindAll<Button>().Find(static button => button.IsPressed) is { } button)
            {
                string name = button.SceneObject.Path;
                Assert.True(inViewSince.TryGetValue(button, out double since) && now - since >= Seen, $"{name} is taken unseen.");
                if (taken.Add(name)) lastSuccess = now;
            }
            Touch(spot, isDown: false);
        }
    }

    void LookForButtons()
    {
        float cover = World.Scenes.Find<UIOverlayBackground>()?.CurrentColor.A ?? 0;
        foreach (var button in World.Scenes.FindAll<Button>())
        {
            float alpha = AlphaOf(button) * (1 - cover);
            bool isCovered = EventSystem.FindReceiver<IPointerClick>(Picking.Find(button.ScreenCenter())) != button.SceneObject;
            if (isCovered || alpha == 0) inViewSince.Remove(button);
            else if (alpha >= .5f) inViewSince.TryAdd(button, Time.Real);
        }
        foreach (var gone in inViewSince.Keys.Where(static button => !button.IsActive).ToList()) inViewSince.Remove(gone);
    }

    static float AlphaOf(Component element)
    {
        float alpha = 1;
        for (var at = element.Transform; at != null; at = at.Parent) alpha *= at.GetComponent<CanvasGroup>()?.Alpha ?? 1;
        return alpha;
    }
}
