namespace Modules.General.Abstraction;

public interface IEventLogger
{
    void SendEvent(string eventName, Dictionary<string, string>? parameters = null);
}

/// <summary>Sends to the back-end of one class only.</summary>
public interface ITypedEventLogger
{
    void SendEvent(Type type, string eventName, Dictionary<string, string>? parameters = null);
}

public interface IMultipleTypedEventLogger
{
    void SendEvent(Type[] types, string eventName, Dictionary<string, string>? parameters = null);
}

public interface IUserPropertySetter
{
    void SetUserProperty(string name, string value);
}

/// <summary>Sets it in the back-end of one class only.</summary>
public interface ITypedUserPropertySetter
{
    void SetUserProperty(Type type, string name, string value);
}

public interface IMultipleTypedUserPropertySetter
{
    void SetUserProperty(Type[] types, string name, string value);
}
