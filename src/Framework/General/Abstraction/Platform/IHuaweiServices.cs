namespace Modules.General.Abstraction;

/// <summary>Services of one store's phones; registered only in builds for it.</summary>
public interface IHuaweiServices
{
    string? GetAdvertisingIdentifier();
}
