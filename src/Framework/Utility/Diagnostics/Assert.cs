using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;

namespace Assertions;

/// <summary>Checks that throw. They compare plain references: a destroyed engine object is no null here.</summary>
[DebuggerNonUserCode, StackTraceHidden]
public static class Assert
{
    public static void IsTrue([DoesNotReturnIf(false)] bool condition, string? message = null)
    {
        if (!condition) Throw(message ?? "Assertion exception.\nExpected: 'true'\nBut was: 'false'");
    }

    public static void IsNull(object? thing, string? message = null)
    {
        if (thing is not null) Throw(message ?? $"Assertion exception.\nExpected: 'null'\nBut was: '{thing}'");
    }

    public static void IsNotNull([NotNull] object? thing, string? message = null)
    {
        if (thing is null) Throw(message ?? "Assertion exception.\nExpected: 'not null'\nBut was: 'null'");
    }

    public static void AreEquals(int actual, int expected, string? message = null)
    {
        if (actual != expected) Throw(message ?? $"Assertion exception.\nExpected: '{expected}'\nBut was: '{actual}'");
    }

    [DoesNotReturn]
    public static void Throw(string? message = null) =>
        throw new AssertionException(message ?? "Assertion exception was thrown explicitly.");
}

/// <summary>A broken assertion. Its stack trace begins where the assertion was called.</summary>
public sealed class AssertionException(string message) : Exception(message)
{
    string? stacktrace;

    public override string? StackTrace => stacktrace ??= this.GetStackTraceWithoutHiddenMethods();
}

public static class ExceptionExtensions
{
    /// <summary>The stack trace without the methods that are marked as hidden from debuggers, one line for each of the others.</summary>
    public static string GetStackTraceWithoutHiddenMethods(this Exception error) => string.Concat(
        new StackTrace(error, fNeedFileInfo: true).GetFrames().Where(frame => !IsHidden(frame))
            .Select(frame => $"{new StackTrace(frame)}\n"));

    static bool IsHidden(StackFrame frame) => frame.GetMethod() is { } method
        && (IsMarked(method) || method.DeclaringType is { } type && IsMarked(type));

    static bool IsMarked(System.Reflection.MemberInfo member) => member.IsDefined(typeof(DebuggerHiddenAttribute), false)
        || member.IsDefined(typeof(DebuggerNonUserCodeAttribute), false) || member.IsDefined(typeof(StackTraceHiddenAttribute), false);
}
