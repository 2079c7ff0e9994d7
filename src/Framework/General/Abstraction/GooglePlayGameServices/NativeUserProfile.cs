/*
 * Receives one player's record from JSON by field name, so a renamed field would no longer be
 * filled; in a default value every field is null.
 */
namespace Modules.General.Abstraction.GooglePlayGameServices;

/// <summary>A player as the native library's JSON holds one.</summary>
public struct NativeUserProfile
{
    public string? id;
    public string? name;
    public string? displayName;
    public string? title;
    public string? iconImageUri;
    public string? hiResImageUri;

    public override readonly string ToString() => $"[NativeUserProfile] id = {id}, name = {name}, displayName = {displayName}, "
        + $"title = {title}, iconImageUri = {iconImageUri}, hiResImageUri = {hiResImageUri}.";
}
