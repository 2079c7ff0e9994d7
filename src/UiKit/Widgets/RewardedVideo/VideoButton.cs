using Art;
using Art.Controls;
using Engine;
using Engine.Interface;

namespace Modules.UiKit;

/// <summary>Builds buttons that offer a video. While none can be had, a wheel turns in place of the text, with the seconds that are left.</summary>
public static class VideoButton
{
    public static T Make<T>(Transform parent, string text, Tone? tone = null, float width = 420, float height = 116)
        where T : SingleRewardedVideoButton, new()
    {
        var button = Kit.Button(parent, $"{{video}} {text}", tone ?? Tone.Go, width, height);
        var face = button.GetComponent<BlockFace>()!.Top!;
        var offer = face.Children[0].SceneObject;
        var waiting = Kit.Group(face, "Waiting", width, height).At(Anchors.Center, 0, 0);
        var wheel = Kit.Icon(waiting, "restart", height * .5f);
        wheel.Rect.At(Anchors.Center, -height * .35f, 0);
        wheel.AddComponent<Turning>(turning => (turning.Speed, turning.IsUnscaled) = (new(0, 0, -180), true));
        var counter = Kit.Text(waiting, "", Lettering.Button.At(height * .4f), height);
        counter.Rect.At(Anchors.Center, height * .35f, 0);
        waiting.SceneObject.SetActive(false);
        return button.AddComponent<T>(made =>
            (made.rewardButton, made.videoImageComponent, made.advertisingLoaderComponent, made.counter) = (button, offer, waiting.SceneObject, counter));
    }
}
