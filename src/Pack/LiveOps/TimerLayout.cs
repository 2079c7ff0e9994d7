using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>An event's countdown beside a stopwatch. During happy hours its background is red and the stopwatch rings.</summary>
public sealed class TimerLayout
{
    /// <summary>The names of the two backgrounds, as objects and as skins of the skeleton.</summary>
    public const string CommonSkin = "Common", HappySkin = "HappyHours";

    /// <summary>As shares of the height.</summary>
    const float FontShare = .62f, TextLeft = .86f, TextRight = .2f, IconSize = 1.14f, IconX = .3f;

    const float IconY = 2;

    public TimerLayout(Transform parent, float width, float height = 44)
    {
        Root = Kit.Group(parent, "Timer", width, height);
        Common = AddBackground(CommonSkin, Surfaces.CounterBack);
        Happy = AddBackground(HappySkin, static paint => Bevel.Draw(paint, paint.Area, paint.Area.Height / 2, Tone.Danger, lip: 3));
        Happy.SetActive(false);
        Time = Kit.Text(Root, "", TextStyles.Count.At(height * FontShare));
        Time.Rect.Fill(height * TextLeft, 0, height * TextRight, 0);
        Skeleton = Root.SceneObject.AddEventSkeleton("Timer", "Ring");
        Skeleton.Skins = [CommonSkin, HappySkin];
    }

    public RectTransform Root { get; }
    public Label Time { get; }
    public SceneObject Common { get; }
    public SceneObject Happy { get; }
    public Skeleton Skeleton { get; }

    SceneObject AddBackground(string skin, Action<Painter> paint)
    {
        var background = Booth.Painted(Root, skin, paint, Root.Width, Root.Height);
        Kit.Icon(background, "stopwatch", Root.Height * IconSize).Rect.At(Anchors.Left, Root.Height * IconX, IconY).Name = "Watch";
        background.SceneObject.Tag = skin;
        return background.SceneObject;
    }
}
