using System.Runtime;

namespace App;

/// <summary>
/// Multicore JIT: the runtime records which methods a run compiled, and at the next start compiles them ahead on another core.
/// It ignores a profile that is missing or of another build.
/// </summary>
static class StartupProfile
{
    const string FileName = "startup.profile";

    public static void Use(string folder)
    {
        ProfileOptimization.SetProfileRoot(Path.GetFullPath(folder));
        ProfileOptimization.StartProfile(FileName);
        try
        {
            // It has been read, and is written again at a normal exit. So a damaged one can't crash more than one start.
            File.Delete(Path.Combine(folder, FileName));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // There is no such folder yet, or it is read-only, which the preferences report.
        }
    }
}
