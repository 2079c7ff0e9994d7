namespace Modules.Trellis;

public enum AndroidTarget { None = 0, GooglePlay = 1, Amazon = 2, Samsung = 3, Huawei = 4 }

/// <summary>The store that this build is made for.</summary>
public static class PlatformInfo
{
    public static AndroidTarget AndroidTarget => AndroidTarget.GooglePlay;
}
