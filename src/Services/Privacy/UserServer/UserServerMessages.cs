namespace Modules.Privacy;

// The JSON bodies of the user server. Field names and their order are the wire format.

/// <summary>The request of POST /user.</summary>
public sealed class AcceptMessage
{
    public string appId = "", idfa = "", idfv = "", osType = "";
    public bool targeting;
    public string deviceId = "";
}

/// <summary>The reply of POST /user.</summary>
public sealed class AcceptResponseMessage
{
    public string? appId = "", id = "", idfv = "", status = "";
    public bool? targeting;
}

/// <summary>The request of POST /user/idfa.</summary>
public sealed class AddIDFAMessage
{
    public string appId = "", idfa = "", userId = "", deviceId = "";
}

/// <summary>The request of POST /user/firebase.</summary>
public sealed class AddFirebaseIdMessage
{
    public string firebaseId = "", userId = "";
}

/// <summary>The reply of GET /user/{id}. A member that the reply lacks is null or empty, and says nothing.</summary>
public sealed class CheckUserStateResponseMessage
{
    public const string ActiveStatus = "ACTIVE";

    public bool? targeting;
    public string? userStatus = "";
}
