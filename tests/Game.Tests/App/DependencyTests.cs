using System.Reflection;
using System.Reflection.Emit;

namespace Game.Tests.App;

public sealed class DependencyTests
{
    private const string Screens = "Game.Screens";
    private const short FirstOfTwoBytes = 0xFE;

    // They assemble the game, so they may know every part of it.
    private static readonly Type[] CompositionRoots = [typeof(GameApp), typeof(BootstrapInstaller)];

    private static readonly Dictionary<short, OpCode> OpCodesByValue =
        typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    [Fact]
    public void Outside_of_Screens_code_uses_only_requests_and_enums_of_Screens()
    {
        var faults = (
            from type in typeof(GameApp).Assembly.GetTypes()
            where !IsInScreens(type) && !CompositionRoots.Contains(Outermost(type))
            from used in ReferencesOf(type).Distinct()
            where IsInScreens(used) && !used.IsEnum && !used.IsAssignableTo(typeof(ViewData))
            select $"{Outermost(type)} uses {used}").Distinct().ToList();

        Assert.True(faults is [], string.Join('\n', faults));
    }

    private static bool IsInScreens(Type type) => type.Namespace is { } name && (name == Screens || name.StartsWith(Screens + "."));

    private static Type Outermost(Type type) => type.DeclaringType is { } outer ? Outermost(outer) : type;

    private static IEnumerable<Type> ReferencesOf(Type type)
    {
        const BindingFlags Declared =
            BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

        var fieldTypes = type.GetFields(Declared).Select(field => field.FieldType);
        var methods = type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)).ToList();
        var parameterTypes = methods.SelectMany(method => method.GetParameters()).Select(parameter => parameter.ParameterType);
        return [.. fieldTypes, .. parameterTypes, .. methods.SelectMany(ReferencesInBody)];
    }

    /// <summary>Reads the compiled instructions of a method, and returns the types whose members they use.</summary>
    private static IEnumerable<Type> ReferencesInBody(MethodBase method)
    {
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        var typeArguments = method.DeclaringType!.IsGenericType ? method.DeclaringType.GetGenericArguments() : null;
        var methodArguments = method.IsGenericMethod ? method.GetGenericArguments() : null;
        for (var position = 0; position < code.Length;)
        {
            short value = code[position++];
            if (value == FirstOfTwoBytes) value = (short)(value << 8 | code[position++]);
            var operand = OpCodesByValue[value].OperandType;
            if (operand is OperandType.InlineType or OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineTok)
            {
                var member = method.Module.ResolveMember(BitConverter.ToInt32(code, position), typeArguments, methodArguments)!;
                yield return member as Type ?? member.DeclaringType!;
                if (member is MethodInfo { IsGenericMethod: true } generic)
                    foreach (var argument in generic.GetGenericArguments()) yield return argument;
            }

            position += operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, position),
                _ => 4,
            };
        }
    }
}
