using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The time that an event has left, behind a stopwatch. During happy hours its ground is red and the watch rings.</summary>
public sealed class TimerLayout
{
    /// <summary>The names of the two looks, as objects and as skins.</summary>
    public const string CommonSkin = "Common", HappySkin = "HappyHours";

    public TimerLayout(Transform parent, float width, float height = 44)
    {
        Root = Kit.Group(parent, "Timer", width, height);
        Common = AddLook(CommonSkin, Surfaces.CounterBack);
        Happy = AddLook(HappySkin, static paint => Bevel.Draw(paint, paint.Area, paint.Area.Height / 2, Tone.Danger, lip: 3));
        Happy.SetActive(false);
        Time = Kit.Text(Root, "", TextStyles.Count.At(height * .62f));
        Time.Rect.Fill(height * .86f, 0, height * .2f, 0);
        Skeleton = Root.SceneObject.AddEventSkeleton("Timer", "Ring");
        Skeleton.Skins = [CommonSkin, HappySkin];
    }

    public RectTransform Root { get; }
    public Label Time { get; }
    public SceneObject Common { get; }
    public SceneObject Happy { get; }
    public Skeleton Skeleton { get; }

    SceneObject AddLook(string name, Action<Painter> ground)
    {
        var look = Fittings.Plate(Root, ground, Root.Width, Root.Height, name);
        Kit.Icon(look, "stopwatch", Root.Height * 1.14f).Rect.At(Anchors.Left, Root.Height * .3f, 2).Name = "Watch";
        look.SceneObject.Tag = name;
        return look.SceneObject;
    }
}
