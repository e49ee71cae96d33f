using System.Reflection;
using System.Runtime.CompilerServices;

namespace VIDA;

/// <summary>
/// The runtime translates each method when it is first called, and the machine's first turn calls hundreds at once: the picture would
/// stand still. So a thread has them translated while the battle loads. Published games come translated and lose no time here.
/// </summary>
internal static class FirstThoughts
{
    private static readonly Type[] Thinkers = [typeof(BattleCore), typeof(Unit), typeof(SkillMap), typeof(TrickMap), typeof(BattleMap), typeof(SkillData), typeof(BaseStatus), typeof(LogSkill)];

    private static bool isPrepared;

    public static void Prepare()
    {
        if (isPrepared) return;
        isPrepared = true;
        new Thread(static () =>
        {
            foreach (var type in Thinkers.SelectMany(WithInner)) Translate(type);
        })
        { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "First thoughts" }.Start();
    }

    private static IEnumerable<Type> WithInner(Type type) => type.GetNestedTypes(BindingFlags.Public | BindingFlags.NonPublic).SelectMany(WithInner).Prepend(type);

    public static void Translate(Type type)
    {
        if (type.ContainsGenericParameters) return;
        foreach (var method in type.GetMethods(BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly))
            if (!method.ContainsGenericParameters && method.GetMethodBody() is not null) RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }
}
