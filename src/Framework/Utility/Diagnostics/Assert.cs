/*
 * Checks a condition and throws this namespace's AssertionException when it fails. Each check goes
 * through Throw, with the caller's message or a default one from AssertionMessages. The exception
 * derives from the one in Modules.Trellis.Assertions, so a handler for that type catches both.
 */
using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using static Modules.Trellis.Assertions.AssertionMessages;

namespace Assertions;

/// <summary>The checks of <see cref="Modules.Trellis.Assertions.Assert"/>, with this namespace's exception.</summary>
[DebuggerNonUserCode, StackTraceHidden]
public static class Assert
{
    /// <summary>
    /// The attribute lets the compiler's null analysis treat the condition as true after the call.
    /// </summary>
    public static void IsTrue([DoesNotReturnIf(false)] bool condition, string? message = null)
    {
        if (!condition) Throw(message ?? NotTrue);
    }

    public static void IsNull(object? value, string? message = null)
    {
        if (value is not null) Throw(message ?? Mismatch("null", value));
    }

    public static void IsNotNull([NotNull] object? value, string? message = null)
    {
        if (value is null) Throw(message ?? Null);
    }

    /// <summary>
    /// The actual value comes first here, while Mismatch takes the expected one first; swapped
    /// arguments would give a misleading message.
    /// </summary>
    public static void AreEquals(int actual, int expected, string? message = null)
    {
        if (actual != expected) Throw(message ?? Mismatch(expected, actual));
    }

    [DoesNotReturn]
    public static void Throw(string? message = null) => throw new AssertionException(message ?? Explicit);
}

/// <inheritdoc cref="Modules.Trellis.Assertions.AssertionException"/>
public sealed class AssertionException(string message) : Modules.Trellis.Assertions.AssertionException(message);

public static class ExceptionExtensions
{
    /// <inheritdoc cref="Modules.Trellis.Assertions.ExceptionExtensions.GetStackTraceWithoutHiddenMethods"/>
    public static string GetStackTraceWithoutHiddenMethods(this Exception error) =>
        Modules.Trellis.Assertions.ExceptionExtensions.GetStackTraceWithoutHiddenMethods(error);
}
