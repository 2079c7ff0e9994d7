namespace Modules.Networking;

/// <summary>The kind of connection. The native library reports these same numbers.</summary>
public enum NetworkStatus { NotReachable = 0, ReachableViaWwan = 1, ReachableViaWiFi = 2 }
