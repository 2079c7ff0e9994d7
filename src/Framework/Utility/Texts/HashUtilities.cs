using System.Security.Cryptography;
using System.Text;

namespace Modules.General.Utilities;

/// <summary>Salted digests as lowercase hexadecimal, and an HMAC. MD5 and SHA-1 serve as identifiers here, not as protection.</summary>
public static class HashUtilities
{
    public static string Hash(byte[] data, string? salt, HashAlgorithm algorithm)
    {
        byte[] salted = string.IsNullOrEmpty(salt) ? data : [.. data, .. Encoding.UTF8.GetBytes(salt)];
        return Convert.ToHexStringLower(algorithm.ComputeHash(salted));
    }

    public static string Hash(string text, string? salt, HashAlgorithm algorithm) => Hash(Encoding.UTF8.GetBytes(text), salt, algorithm);

    public static string Md5Hash(byte[] data, string? salt = null)
    {
        using var algorithm = MD5.Create();
        return Hash(data, salt, algorithm);
    }

    public static string Md5Hash(string text, string? salt = null) => Md5Hash(Encoding.UTF8.GetBytes(text), salt);

    public static string Sha1Hash(byte[] data, string? salt = null)
    {
        using var algorithm = SHA1.Create();
        return Hash(data, salt, algorithm);
    }

    public static string Sha1Hash(string text, string? salt = null) => Sha1Hash(Encoding.UTF8.GetBytes(text), salt);

    public static string SHA256HMAC(string text, string key) =>
        Convert.ToBase64String(HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(text)));
}
