using Modules.Trellis.Ioc;

namespace Modules.UiKit;

/// <summary>A screen or popup has begun to show.</summary>
public sealed record UiBaseItemShowStarted<T>(T Definition) : IEvent;

/// <summary>A screen or popup begins to hide.</summary>
public sealed record UiBaseItemHideStarted<T>(T Definition) : IEvent;
