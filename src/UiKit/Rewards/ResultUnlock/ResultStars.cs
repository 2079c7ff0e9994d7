using Engine;
using Engine.Interface;
using Modules.General;

namespace Modules.UiKit;

/// <summary>The row of stars on a result screen. They appear one by one, and copies of them fly into the target.</summary>
sealed class ResultStars(UiScreenResultUnlock screen)
{
    /// <summary>The scale of a star when it reaches the target.</summary>
    const float ArrivingScale = .4f;

    readonly List<SceneObject> flyingStars = [];

    public void Hide()
    {
        // Copies are left over when the last showing ended in mid-flight.
        foreach (var copy in flyingStars) EngineObject.Destroy(copy);
        flyingStars.Clear();
        foreach (var star in screen.stars)
        {
            star.back.Alpha = 0;
            star.icon.Transform.LocalScale = Vector3.Zero;
        }
    }

    /// <summary>Fades the empty slots in, and then scales so many stars in.</summary>
    public Sequence Appear(int count, Action<int> onAppeared)
    {
        var appearing = new Sequence().Unscaled().WithId(screen);
        foreach (var star in screen.stars) appearing.Insert(0, star.back.FadeTo(1, screen.starsAnimationDuration));
        for (int k = 0; k < Math.Clamp(count, 0, screen.stars.Count); k++)
        {
            int index = k;
            var growth = screen.stars[k].icon.Transform.ScaleTo(1, screen.starsAnimationDuration).Eased(screen.starsScaleCurve);
            appearing.Insert(StartTimeOf(k), growth.OnComplete(() => onAppeared(index)));
        }
        return appearing;
    }

    public void FlyTo(Vector3 target, int count, Action<int> onArrived)
    {
        var flight = new Sequence().Unscaled().WithId(screen);
        for (int k = 0; k < Math.Clamp(count, 0, screen.stars.Count); k++)
        {
            int index = k;
            var star = screen.stars[k].icon.Transform;
            var copy = EngineObject.Instantiate(star.SceneObject, star.Parent);
            flyingStars.Add(copy);
            flight.Insert(StartTimeOf(k), copy.Transform.ScaleTo(ArrivingScale, screen.starsAnimationDuration).Eased(Ease.InQuad));
            var arrival = copy.Transform.MoveTo(target, screen.starsAnimationDuration).Eased(screen.starsScaleCurve);
            flight.Insert(StartTimeOf(k), arrival.OnComplete(() =>
            {
                onArrived(index);
                EngineObject.Destroy(copy);
            }));
        }
    }

    /// <summary>The seconds after which a star begins to move.</summary>
    public float StartTimeOf(int starIndex) => screen.starsAnimationDuration + screen.starsAnimationTimeOffset * starIndex;
}
