using Modules.General.Utilities;

namespace Modules.General.Native;

/// <summary>The application's metadata, which a desktop build keeps in <see cref="FrameworkSettings"/>.</summary>
[NativeClassName("com.brindle.Utilities.Utilities")]
sealed class NativeUtilities : NativeClass
{
    public NativeUtilities()
    {
        Add(SplashHelperAndroid.GetMetaDataMethodName,
            args => args[0] is SplashHelperAndroid.SplashMetaDataKey ? FrameworkSettings.Instance.splashScaling : 0);
        Add(AdvertisingIdentifierService.GetAmazonAdvertisingIdMethodName, _ => AdvertisingIdentifierService.DefaultAdvertisingId);
    }
}
