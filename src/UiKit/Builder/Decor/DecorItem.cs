using Engine;
using Engine.Rendering;

namespace Modules.UiKit.Builder;

/// <summary>One prop of a <see cref="DecorObject"/>. The name of its object is part of its save key.</summary>
public class DecorItem : Component
{
    /// <summary>Seconds before the prop shows, in which the camera gets there.</summary>
    const float ShowDelay = .6f;
    const float GrowTime = .3f;

    /// <summary>The visible prop.</summary>
    [Authored] public Transform root = null!;
    [Authored] public Particles[] showVfx = [];

    /// <summary>The prop's material while it is only a preview; null leaves it as it is.</summary>
    [Authored] public Material? planMaterial;

    Sequence? showSequence;
    bool isClosing;

    /// <summary>The prop's own materials, while it wears the plan's.</summary>
    readonly Dictionary<MeshRenderer, Material?> ownMaterials = [];

    public string GetName => PrefsKeys.Decor.Item + Name;

    /// <summary>Shows the prop at full height or hides it, at once.</summary>
    public void SetActive(bool value)
    {
        StopShow();
        ShowAsBuilt();
        SetHeight(1);
        root.SceneObject.SetActive(value);
    }

    /// <summary>Shows the prop as a plan, until it is taken or set again.</summary>
    public void ShowAsPlan()
    {
        if (planMaterial == null) return;
        foreach (var part in root.GetComponentsInChildren<MeshRenderer>(includeInactive: true))
            if (ownMaterials.TryAdd(part, part.Material)) part.Material = planMaterial;
    }

    /// <summary>Lets the prop grow out of the ground, unless it stands already.</summary>
    public virtual void OpenPreview()
    {
        if (root.SceneObject.ActiveSelf && !isClosing) return;
        root.SceneObject.SetActive(false);
        SetHeight(0);
        StartShow().Wait(ShowDelay).Call(Appear).Append(root.ScaleYTo(1, GrowTime));
    }

    public virtual void ClosePreview()
    {
        Appear();
        StartShow().Append(root.ScaleYTo(0, GrowTime)).OnComplete(() => SetActive(false));
        isClosing = true;
    }

    /// <summary>Celebrates a previewed prop that was taken. It finishes growing, however far its preview had come.</summary>
    public virtual void OpenVFXPlay()
    {
        ShowAsBuilt();
        StartShow().Append(root.ScaleYTo(1, GrowTime)).CallAt(ShowDelay, Appear);
    }

    protected override void OnDestroyed() => StopShow();

    Sequence StartShow()
    {
        StopShow();
        return showSequence = new Sequence().WithId(this);
    }

    void StopShow()
    {
        showSequence?.Kill();
        showSequence = null;
        isClosing = false;
    }

    void Appear()
    {
        root.SceneObject.SetActive(true);
        foreach (var effect in showVfx) effect.Play();
    }

    void ShowAsBuilt()
    {
        foreach (var (part, material) in ownMaterials) part.Material = material;
        ownMaterials.Clear();
    }

    void SetHeight(float scale) => root.LocalScale = root.LocalScale with { Y = scale };
}
