using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The button of a timed event. When its time is up it is switched off, which turns it to stone.</summary>
public sealed class EventIconLayout
{
    const float Size = 104;

    public EventIconLayout(Transform parent, string picture)
    {
        Root = Kit.Group(parent, picture, 132, 142);
        Open = Kit.Button(Root, "", Tone.Cream, Size, Size);
        Open.GetComponent<BlockFace>()!.Radius = Size / 2;
        Open.Rect.At(Anchors.Top, 0, -Size / 2 - 6).Name = "Open";

        Active = Kit.Filling(Open.Face(), "Active").SceneObject;
        ActivePicture = EventSprites.Slot(Active.Transform, 88, picture);
        Timer = new(Active.Transform, 124, 34);
        Timer.Root.At(Anchors.Bottom, 0, -14);

        Reload = Kit.Filling(Open.Face(), "Reload").SceneObject;
        ReloadPicture = EventSprites.Slot(Reload.Transform, 88, picture);
        ReloadPicture.Alpha = .45f;
        var soon = Fittings.Plate(Reload.Transform, Surfaces.CounterBack, 104, 34, "Soon").At(Anchors.Bottom, 0, -14);
        Kit.Text(soon, "SOON", TextStyles.Count.At(22), 90);
        Reload.SetActive(false);

        Alert = Kit.Badge(Open.Transform, "!");
        Alert.Rect.At(Anchors.TopRight, -10, -12);
        HappyHours = new(Open.Transform);
        HappyHours.Root.At(Anchors.TopLeft, -2, -16);
        Burst = Sparkles.Burst(Open.Transform, 18, 4).Lifted(Layering.Fade + 2);
        Animator = Open.SceneObject.AddEventAnimator("EventIcon");
    }

    public RectTransform Root { get; }
    public Button Open { get; }

    /// <summary>Knows "Pressed", "Highlighted" and "Normal".</summary>
    public Animator Animator { get; }

    public SceneObject Active { get; }
    public Image ActivePicture { get; }
    public TimerLayout Timer { get; }

    public SceneObject Reload { get; }
    public Image ReloadPicture { get; }

    public Badge Alert { get; }
    public HappyHoursLayout HappyHours { get; }

    /// <summary>For when it presses itself, over the veil.</summary>
    public Particles Burst { get; }
}
