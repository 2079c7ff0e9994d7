using System.Reflection;
using System.Reflection.Emit;

namespace Engine;

/// <summary>
/// Reads our own compiled code for calls whose first argument is a string constant, so that the content check can verify asset
/// names that stand in code. Calls with a branch among their arguments are passed over.
/// </summary>
public static class ConstantArguments
{
    const byte TwoByteOpCode = 0xFE;

    static readonly Dictionary<short, OpCode> opCodes =
        typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    public static IEnumerable<(MethodBase Caller, string Argument)> Find(Func<MethodBase, bool> isCallee) =>
        from assembly in TypeRegistry.Assemblies
        from type in assembly.GetTypes()
        from caller in type.GetMembers(TypeRegistry.OwnMembers | BindingFlags.Static).OfType<MethodBase>()
        from argument in FindIn(caller, isCallee)
        select (caller, argument);

    static IEnumerable<string> FindIn(MethodBase caller, Func<MethodBase, bool> isCallee)
    {
        byte[] il = caller.GetMethodBody()?.GetILAsByteArray() ?? [];
        // The evaluation stack since the last branch: a string constant, or null for any other value.
        var stack = new List<string?>();
        for (int at = 0; at < il.Length;)
        {
            var code = opCodes[il[at] == TwoByteOpCode ? (short)(il[at] << 8 | il[at + 1]) : il[at]];
            int operand = at + code.Size;
            at = operand + OperandSize(code, il, operand);
            int pops = Count(code.StackBehaviourPop), pushes = Count(code.StackBehaviourPush);
            if (code.FlowControl == FlowControl.Call && code.OperandType == OperandType.InlineMethod)
            {
                var callee = Resolve(caller, BitConverter.ToInt32(il, operand));
                int parameters = callee.GetParameters().Length;
                if (isCallee(callee) && parameters <= stack.Count && stack[^parameters] is { } argument) yield return argument;
                pops = parameters + (callee.IsStatic || code == OpCodes.Newobj ? 0 : 1);
                pushes = code == OpCodes.Newobj || callee is MethodInfo method && method.ReturnType != typeof(void) ? 1 : 0;
            }
            else if (code.FlowControl is not (FlowControl.Next or FlowControl.Meta)) pops = stack.Count;

            pops = Math.Min(pops, stack.Count);
            stack.RemoveRange(stack.Count - pops, pops);
            string? constant = code == OpCodes.Ldstr ? caller.Module.ResolveString(BitConverter.ToInt32(il, operand)) : null;
            stack.AddRange(Enumerable.Repeat(constant, pushes));
        }
    }

    static MethodBase Resolve(MethodBase caller, int token) => caller.Module.ResolveMethod(
        token, caller.DeclaringType!.GetGenericArguments(), caller.IsGenericMethod ? caller.GetGenericArguments() : null)!;

    /// <summary>The names of stack behaviours list their values, as in "Popref_popi".</summary>
    static int Count(StackBehaviour behaviour) =>
        behaviour is StackBehaviour.Pop0 or StackBehaviour.Push0 ? 0 : behaviour.ToString().AsSpan().Count('_') + 1;

    static int OperandSize(OpCode code, byte[] il, int operand) => code.OperandType switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => sizeof(byte),
        OperandType.InlineVar => sizeof(short),
        OperandType.InlineI8 or OperandType.InlineR => sizeof(long),
        OperandType.InlineSwitch => sizeof(int) * (1 + BitConverter.ToInt32(il, operand)),
        _ => sizeof(int),
    };
}
