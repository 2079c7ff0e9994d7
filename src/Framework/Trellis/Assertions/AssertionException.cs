using System.Diagnostics;
using System.Reflection;

namespace Modules.Trellis.Assertions;

/// <summary>A failed assertion. Its stack trace begins where the assertion was called.</summary>
public class AssertionException(string message) : Exception(message)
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

    static bool IsMarked(MemberInfo member) => member.IsDefined(typeof(DebuggerHiddenAttribute), false)
        || member.IsDefined(typeof(DebuggerNonUserCodeAttribute), false) || member.IsDefined(typeof(StackTraceHiddenAttribute), false);
}
