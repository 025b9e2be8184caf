/*
 * Finds the calls in a compiled method and the constants that reach their parameters, without
 * running it. CallsOf reads the instructions once from front to back and keeps a model of the
 * evaluation stack, where a slot is an array of possible constants, empty when nothing is known.
 * Where a forward jump meets other code, the slots of both ways are joined. StringsOf shares the
 * decoding through ReadCode and SizeOf but needs no stack. Both give nothing for a method without
 * a body.
 */
using System.Buffers.Binary;
using System.Reflection;
using System.Reflection.Emit;

namespace Fivelane.Tests;

/// <summary>What an operation calls, with the texts and numbers that it hands over; several where it chooses between them.</summary>
readonly record struct CodeCall(MethodBase Target, object[][] Arguments)
{
    /// <summary>
    /// Compiled code loads a bool as the int 0 or 1, so Constants&lt;bool&gt;() finds nothing.
    /// </summary>
    public IEnumerable<T> Constants<T>() => Arguments.SelectMany(static a => a).OfType<T>();
}

/// <summary>Reads compiled operations. It follows their stack, so that it knows which constant goes into which call.</summary>
static class CodeWalk
{
    static readonly object[] unknown = [];

    static readonly Dictionary<short, OpCode> codes =
        typeof(OpCodes).GetFields(BindingFlags.Public | BindingFlags.Static).Select(static f => (OpCode)f.GetValue(null)!).ToDictionary(static c => c.Value);

    public static IEnumerable<CodeCall> CallsOf(MethodBase method)
    {
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } code) yield break;
        // Tokens in generic code need these type arguments to resolve. A constructor throws when
        // asked for its own, hence the check.
        Type[] ofType = method.DeclaringType!.GetGenericArguments(), ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : [];
        var stack = new Stack<object[]>();
        // Stacks saved by jumps, keyed by target offset, top slot first. A backward jump saves one
        // too, but its offset is already passed and isn't read again.
        var arrivals = new Dictionary<int, object[][]>();
        bool goesOn = true;
        for (int at = 0; at < code.Length;)
        {
            Arrive(at);
            var op = ReadCode(code, ref at);
            int start = at;
            at += SizeOf(op, code, at);
            goesOn = op.FlowControl is not (FlowControl.Branch or FlowControl.Return or FlowControl.Throw);
            if (op.OperandType == OperandType.InlineMethod)
            {
                var target = method.Module.ResolveMethod(Int(start), ofType, ofMethod)!;
                // Loading a method's address (ldftn, ldvirtftn) is reported too, with no
                // arguments, so methods handed over as delegates show up.
                bool isCall = op.FlowControl == FlowControl.Call;
                var arguments = new object[isCall ? target.GetParameters().Length : 0][];
                // The last argument lies on top; filling from the end gives parameter order.
                for (int i = arguments.Length - 1; i >= 0; i--) arguments[i] = Pop();
                // An instance call also takes its object, while newobj finds none on the stack.
                // ldvirtftn takes one though it calls nothing.
                if (isCall ? !target.IsStatic && op != OpCodes.Newobj : op == OpCodes.Ldvirtftn) Pop();
                yield return new CodeCall(target, arguments);
                if (!isCall || op == OpCodes.Newobj || target is MethodInfo { ReturnType: var result } && result != typeof(void)) stack.Push(unknown);
                continue;
            }
            // The slot stays as it is, so a boxed constant is still known.
            if (op == OpCodes.Box) continue;
            if (op == OpCodes.Dup)
            {
                stack.Push(stack.Count > 0 ? stack.Peek() : unknown);
                continue;
            }
            for (int i = CountOf(op.StackBehaviourPop.ToString(), "Pop0"); i > 0; i--) Pop();
            // The short forms carry their number in the code itself: ldc.i4.3 is 0x19, less 0x16
            // for ldc.i4.0 gives 3.
            object? constant = op == OpCodes.Ldstr ? method.Module.ResolveString(Int(start)) : op == OpCodes.Ldc_I4 ? Int(start)
                : op == OpCodes.Ldc_I4_S ? (int)(sbyte)code[start]
                : op.Value >= OpCodes.Ldc_I4_M1.Value && op.Value <= OpCodes.Ldc_I4_8.Value ? op.Value - OpCodes.Ldc_I4_0.Value : null;
            for (int i = CountOf(op.StackBehaviourPush.ToString(), "Push0"); i > 0; i--) stack.Push(constant is null ? unknown : [constant]);
            // Jump distances count from the end of the instruction, where at already stands.
            if (op.OperandType is OperandType.InlineBrTarget) Leave(at + Int(start));
            if (op.OperandType is OperandType.ShortInlineBrTarget) Leave(at + (sbyte)code[start]);
        }

        int Int(int from) => BinaryPrimitives.ReadInt32LittleEndian(code.AsSpan(from));
        object[] Pop() => stack.TryPop(out object[]? top) ? top : unknown;

        void Leave(int to)
        {
            object[][] now = [.. stack];
            arrivals[to] = arrivals.TryGetValue(to, out var others) ? Join(now, others) : now;
        }

        void Arrive(int here)
        {
            // For a choice between "a" and "b", the jump saved ["b"] and the code running on holds
            // ["a"]; the joined slot is ["a", "b"]. After a branch, return or throw nothing runs
            // on, so the saved stack counts alone. Reverse puts the top slot in last.
            if (arrivals.TryGetValue(here, out var others)) stack = new Stack<object[]>((goesOn ? Join([.. stack], others) : others).Reverse());
            else if (!goesOn) stack.Clear();
            goesOn = true;
        }
    }

    /// <summary>All texts that an operation names.</summary>
    public static HashSet<string> StringsOf(MethodBase method)
    {
        var found = new HashSet<string>();
        byte[] code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (int at = 0; at < code.Length;)
        {
            var op = ReadCode(code, ref at);
            if (op == OpCodes.Ldstr) found.Add(method.Module.ResolveString(BinaryPrimitives.ReadInt32LittleEndian(code.AsSpan(at))));
            at += SizeOf(op, code, at);
        }
        return found;
    }

    /// <summary>
    /// 0xfe announces a second byte: 0xfe 0x06 becomes 0xfe06 as a negative short, the form that
    /// OpCode.Value has.
    /// </summary>
    static OpCode ReadCode(byte[] code, ref int at) =>
        codes[code[at++] is var first && first == 0xfe ? unchecked((short)(0xfe00 | code[at++])) : first];

    static object[][] Join(object[][] one, object[][] other) => [.. one.Zip(other, static (a, b) => (object[])[.. a, .. b])];

    /// <summary>The names say it: "Popref_popi" takes two.</summary>
    static int CountOf(string behaviour, string none) => behaviour == none || behaviour.StartsWith("Var") ? 0 : behaviour.Split('_').Length;

    /// <summary>
    /// A switch carries a count and then its offsets: three targets take 4 + 4 * 3 = 16 bytes.
    /// </summary>
    static int SizeOf(OpCode op, byte[] code, int at) => op.OperandType switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * BinaryPrimitives.ReadInt32LittleEndian(code.AsSpan(at)),
        _ => 4,
    };
}
