namespace Modules.UiKit.Builder;

/// <summary>The animator driver of the builder's panels. Its show and hide clips must end with their animation events.</summary>
public class ScreenAnimations : UiKit.ScreenAnimations
{
    /// <summary>The names of the animator's triggers, in order; null without an animator.</summary>
    public IReadOnlyList<string>? GetTriggers() => Triggers;
}
