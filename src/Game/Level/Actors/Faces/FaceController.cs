using Art;
using Engine;
using Engine.Rendering;
using Gameplay.Character;

namespace Faces;

/// <summary>Player of facial expressions, which swaps the materials of the eyes and the mouth.</summary>
public sealed class FaceController : Component
{
    [Authored] public FaceState? defaultFace;
    [Authored] public MeshRenderer? eyesRenderer, mouthRenderer;

    readonly Dictionary<Material, Material> fadedCopies = [];
    Figure? figure;
    float disappearance;

    public FaceState? CurrentFace { get; private set; }

    /// <summary>Seconds since the current face was set.</summary>
    public float Timer { get; private set; }

    /// <summary>Switches the face and restarts its timer; false, without a change, if it is the current one.</summary>
    public bool SetState(FaceState? state)
    {
        if (state == CurrentFace) return false;
        CurrentFace = state;
        Timer = 0;
        return true;
    }

    /// <summary>The eyes and the mouth; empty if either is missing.</summary>
    public List<MeshRenderer> GetAllRenderers() => eyesRenderer == null || mouthRenderer == null ? [] : [eyesRenderer, mouthRenderer];

    /// <summary>Sets the portal's fade, from 0 (visible) to 1 (gone).</summary>
    public void SetDisappearance(float value)
    {
        if (value == disappearance) return;
        disappearance = value;
        foreach (var copy in fadedCopies.Values) copy.SetFloat(ActorMaterials.DisappearancePower, value);
    }

    protected override void OnStarted()
    {
        Timer = 0;
        CurrentFace ??= defaultFace;
        figure = GetComponent<Figure>();
        if (eyesRenderer == null || mouthRenderer == null) Enabled = false;
    }

    protected override void OnFrame()
    {
        if (CurrentFace == null) return;
        Timer += Time.Delta;
        var frame = CurrentFace.GetFrameForTime(Timer);
        bool isActing = frame.EyesMaterial is null || frame.MouthMaterial is null;
        figure?.FaceFollowsClips = isActing;
        if (isActing) return;
        eyesRenderer!.Material = WithFade(frame.EyesMaterial!);
        mouthRenderer!.Material = WithFade(frame.MouthMaterial!);
    }

    /// <summary>Face materials are shared by all characters, so a fading one needs copies.</summary>
    Material WithFade(Material shared)
    {
        if (disappearance == 0) return shared;
        if (fadedCopies.TryGetValue(shared, out var copy)) return copy;
        copy = new(shared);
        copy.SetFloat(ActorMaterials.DisappearancePower, disappearance);
        fadedCopies.Add(shared, copy);
        return copy;
    }
}
