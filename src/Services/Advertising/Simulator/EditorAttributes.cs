using Modules.General.Abstraction;

namespace Modules.Advertising.Simulator;

/// <summary>Tells a settings editor which module a field belongs to.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ModuleAttribute(AdModule adModuleType) : Attribute
{
    public AdModule AdModuleType => adModuleType;
}

/// <summary>Tells a settings editor with which device density a field applies.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DeviceDpiAttribute(CustomBannerSettings.DeviceDPI dpiType) : Attribute
{
    public CustomBannerSettings.DeviceDPI DpiType => dpiType;
}
