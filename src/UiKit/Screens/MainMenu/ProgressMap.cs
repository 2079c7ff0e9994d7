using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit;

/// <summary>A row of level markers, one page at a time, that pop in one after the other.</summary>
public class ProgressMap : Component
{
    const float SettleTime = .156f, SinkTime = .052f, RiseTime = .13f;

    [Authored] public Image background = null!;

    /// <summary>Holds the markers.</summary>
    [Authored] public Transform container = null!;

    /// <summary>Levels on a page.</summary>
    [Authored] public int visibleItemsCount = 10;
    [Authored] public float itemAppearDelay = .025f;

    /// <summary>Takes precedence over the delegate given to <see cref="Init"/>.</summary>
    [Authored] public ProgressMapDataDelegate? dataDelegateAsset;
    [Authored] public bool isAutoplayOn = true;

    IProgressMapDelegate? dataDelegate;
    Color? backgroundColor;

    public IProgressMapDelegate? Delegate => dataDelegateAsset != null ? dataDelegateAsset : dataDelegate;

    public void Init(IProgressMapDelegate progressMapDelegate) => dataDelegate = progressMapDelegate;

    /// <summary>Rebuilds the markers and plays their appearance, also during an earlier play.</summary>
    public void Play()
    {
        isAutoplayOn = false;
        Tweens.Kill(Transform);
        foreach (var item in container.SceneObject.GetComponentsInChildren<ProgressMapItem>(includeInactive: true))
            Destroy(item.SceneObject);

        var back = background.Transform;
        // A play that was cut short left it half faded.
        var color = backgroundColor ??= background.Color;
        back.LocalScale = new(2, 2, 1);
        background.Color = color.WithAlpha(0);
        new Sequence().Append(back.ScaleTo(1, SettleTime)).Join(background.ColorTo(color, SettleTime))
            .Append(back.ScaleTo(.9f, SinkTime)).Append(back.ScaleTo(1, RiseTime)).WithId(Transform).OnComplete(OnAnimationComplete);
    }

    protected override void OnStarted()
    {
        if (isAutoplayOn && Delegate != null) Play();
    }

    protected override void OnDestroyed() => Tweens.Kill(Transform);

    protected virtual void OnAnimationComplete()
    {
        if (Delegate is not { } levels || visibleItemsCount < 1) return;
        int page = levels.CurrentLevelIndex / visibleItemsCount, first = Math.Max(page * visibleItemsCount, levels.StartLevelIndex);
        for (int i = 0; i < visibleItemsCount; i++) AddMarker(levels, first + i, itemAppearDelay * i);
    }

    void AddMarker(IProgressMapDelegate levels, int level, float delay)
    {
        var data = levels.GetMapDataByKind(levels.GetKindByLevelIndex(level));
        int current = levels.CurrentLevelIndex;
        var template = data.TemplateOf(level == current ? ProgressMapItemState.Current
            : level > current ? ProgressMapItemState.Incomplete : ProgressMapItemState.Complete);
        if (template != null) Instantiate(template, container).GetComponentInChildren<ProgressMapItem>()?.Initialize(data.StateIcon, delay);
    }

    public enum ProgressMapItemState { None = 0, Incomplete = 1, Current = 2, Complete = 3 }

    /// <summary>The data source of the map. Level indices start at 0.</summary>
    public interface IProgressMapDelegate
    {
        int StartLevelIndex { get; }
        int CurrentLevelIndex { get; }
        Func<int, int> GetKindByLevelIndex { get; }
        Func<int, ProgressMapData> GetMapDataByKind { get; }
    }

    /// <summary>The marker templates of one kind of level; a state without a template gets no marker.</summary>
    [Authored]
    public sealed class ProgressMapData
    {
        public string StateAlias = "New State";
        public Sprite? StateIcon;
        public SceneObject? IncompleteState, CurrentState, CompleteState;

        internal SceneObject? TemplateOf(ProgressMapItemState state) => state switch
        {
            ProgressMapItemState.Incomplete => IncompleteState,
            ProgressMapItemState.Current => CurrentState,
            ProgressMapItemState.Complete => CompleteState,
            _ => null,
        };
    }
}
