using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;

namespace Modules.Trellis.Assertions;

/// <summary>Checks that throw <see cref="AssertionException"/>. They compare plain references: a destroyed object is not null.</summary>
[DebuggerNonUserCode, StackTraceHidden]
public static class Assert
{
    public static void IsTrue([DoesNotReturnIf(false)] bool condition, string? message = null)
    {
        if (!condition) Throw(message ?? AssertionMessages.NotTrue);
    }

    public static void IsNull(object? value, string? message = null)
    {
        if (value is not null) Throw(message ?? AssertionMessages.Mismatch("null", value));
    }

    public static void IsNotNull([NotNull] object? value, string? message = null)
    {
        if (value is null) Throw(message ?? AssertionMessages.Null);
    }

    public static void AreEquals(int actual, int expected, string? message = null)
    {
        if (actual != expected) Throw(message ?? AssertionMessages.Mismatch(expected, actual));
    }

    [DoesNotReturn]
    public static void Throw(string? message = null) => throw new AssertionException(message ?? AssertionMessages.Explicit);
}

/// <summary>The default messages, which the utility library's assertions use too.</summary>
static class AssertionMessages
{
    public const string Explicit = "Assertion exception was thrown explicitly.";

    public static string NotTrue => Mismatch("true", "false");

    public static string Null => Mismatch("not null", "null");

    public static string Mismatch(object expected, object actual) => $"Assertion exception.\nExpected: '{expected}'\nBut was: '{actual}'";
}
