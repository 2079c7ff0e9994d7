namespace Modules.General.Utilities;

/// <summary>Marker that selects the native library's utilities class in <see cref="Native.QvAndroidJavaSingletone{T}"/>.</summary>
public sealed class Utilities;
