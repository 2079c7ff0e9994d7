using Engine;
using Engine.Animation;
using Engine.Interface;
using Engine.Rendering;
using Modules.General;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Extension methods that the pack's views share.</summary>
static class ViewExtensions
{
    /// <summary>Shows a sprite at its native size; null shows nothing instead of a white box.</summary>
    public static void ShowNative(this Image image, Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Enabled = sprite != null;
        image.SetNativeSize();
    }

    /// <summary>Plays or stops a looping effect without restarting it. A template may leave the effect out.</summary>
    public static void SetPlaying(this Particles? effect, bool isPlaying)
    {
        if (effect == null || effect.IsPlaying == isPlaying) return;
        if (isPlaying) effect.Play();
        else effect.Stop();
    }

    public static void Play(this SoundSettings sound) => sound.PlayBy(Services.SoundManager);

    /// <summary>Destroys the objects and empties the list. They are hidden at once, so that successors can take their place.</summary>
    public static void DestroyAll<T>(this List<T> views) where T : Component
    {
        foreach (var view in views)
        {
            if (view == null) continue;
            view.SceneObject.SetActive(false);
            EngineObject.Destroy(view.SceneObject);
        }
        views.Clear();
    }

    /// <summary>Plays a skeleton's animations in turn with the last one looping, and starts the followers of its bones.</summary>
    public static void PlayWithFollowers(this SpineAnimationSequencePlayer.Data sequence, Follower[] followers)
    {
        new SpineAnimationSequencePlayer().Play(sequence);
        foreach (var follower in followers) follower.Enabled = true;
    }
}
