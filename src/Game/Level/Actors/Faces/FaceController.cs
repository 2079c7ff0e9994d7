using Art;
using Engine;
using Engine.Rendering;

namespace Faces;

/// <summary>Plays expressions on the two pictures of a character's face.</summary>
public sealed class FaceController : Component
{
    [Authored] public FaceState? defaultFace;
    [Authored] public MeshRenderer? eyesRenderer, mouthRenderer;

    readonly Dictionary<Material, Material> fading = [];
    Figure? figure;
    float disappearance;

    public FaceState? CurrentFace { get; private set; }

    /// <summary>Seconds since the current face was set.</summary>
    public float Timer { get; private set; }

    /// <summary>False if it is the current face already; its time goes on then.</summary>
    public bool SetState(FaceState? state)
    {
        if (state == CurrentFace) return false;
        CurrentFace = state;
        Timer = 0;
        return true;
    }

    /// <summary>Eyes and mouth, or nothing where one is missing.</summary>
    public List<MeshRenderer> GetAllRenderers() => eyesRenderer == null || mouthRenderer == null ? [] : [eyesRenderer, mouthRenderer];

    /// <summary>Lets the face fade with the body: 0 is there, 1 is gone.</summary>
    public void SetDisappearance(float value)
    {
        if (value == disappearance) return;
        disappearance = value;
        foreach (var copy in fading.Values) copy.SetFloat("_DisappearancePower", value);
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
        eyesRenderer!.Material = Fading(frame.EyesMaterial!);
        mouthRenderer!.Material = Fading(frame.MouthMaterial!);
    }

    /// <summary>The pictures are everybody's, so whoever fades needs copies.</summary>
    Material Fading(Material shared)
    {
        if (disappearance == 0) return shared;
        if (fading.TryGetValue(shared, out var own)) return own;
        own = fading[shared] = new(shared);
        own.SetFloat("_DisappearancePower", disappearance);
        return own;
    }
}
