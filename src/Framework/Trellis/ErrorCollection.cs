namespace Modules.Trellis;

/// <summary>For walks that must reach every member, and report the failures afterwards.</summary>
static class ErrorCollection
{
    /// <summary>Runs the action, and appends its exception if it throws.</summary>
    public static void Collect(this ICollection<Exception> errors, Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            errors.Add(error);
        }
    }
}
