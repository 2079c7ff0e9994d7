namespace Modules.Trellis;

/// <summary>Exception collecting, for loops that must reach every element and report their failures afterwards.</summary>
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
