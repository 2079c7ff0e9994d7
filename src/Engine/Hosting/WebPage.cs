using System.Diagnostics;

namespace Engine.Hosting;

/// <summary>Opens pages in the player's browser. Without a window nothing opens; tests listen instead.</summary>
public static class WebPage
{
    static readonly PerWorld<Action<Uri>?> opening = new(() => null);

    public static event Action<Uri>? Opening
    {
        add => opening.Value += value;
        remove => opening.Value -= value;
    }

    /// <summary>
    /// Whether a string is an absolute http or https URL. Everything else is refused, since URLs come from outside, and the shell
    /// would also open files and start programs.
    /// </summary>
    public static bool IsAddress(string? text) => Read(text) != null;

    /// <summary>Opens a URL; false if it is not an http or https one.</summary>
    public static bool Open(string? address)
    {
        if (Read(address) is not { } page) return false;
        opening.Value?.Invoke(page);
        return true;
    }

    /// <summary>Opens an application's page in the system's store. The id is escaped, so it can add no parameters.</summary>
    public static void OpenInStore(string storeId) => opening.Value?.Invoke(new($"market://details?id={Uri.EscapeDataString(storeId)}"));

    internal static void OpenInBrowser(Uri page)
    {
        try
        {
            using var browser = Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true });
        }
        catch (Exception error) when (error is System.ComponentModel.Win32Exception or InvalidOperationException)
        {
            Log.Warning($"No browser could be opened for \"{page.Host}\".");
        }
    }

    static Uri? Read(string? text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var address) && address is { Scheme: "http" or "https", Host: not "" } ? address : null;
}
