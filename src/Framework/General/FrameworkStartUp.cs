using Modules.General.HelperClasses;
using Modules.General.Native;
using Modules.General.Utilities;

namespace Modules.General;

/// <summary>The framework's start-up hooks. An application runs them once, on the main thread, before its first scene loads.</summary>
public static class FrameworkStartUp
{
    public static void Run()
    {
        ThreadDispatcher.Initialize();
        AdvertisingIdentifierService.Initialize();
        QvTextureManager.RuntimeInitialize();
        GUIDMapper.RuntimeInitialize();
    }
}
