/*
 * Small helpers for bits, arrays and attributes, independent of each other.
 */
using System.Numerics;
using System.Reflection;

namespace VIDA;

public static partial class GameUtility
{
    /// <summary>
    /// The cast keeps the bit pattern, so -1 counts 64.
    /// </summary>
    public static int GetBitCount(long value) => BitOperations.PopCount((ulong)value);

    public static void swap<T>(ref T a, ref T b) => (a, b) = (b, a);

    /// <summary>
    /// As uint, -1 is larger than any length, so one test covers both ends.
    /// </summary>
    public static T? GetArrayElementSafe<T>(T[]? array, int index) =>
        array is not null && (uint)index < (uint)array.Length ? array[index] : default;

    /// <summary>An attribute of a class, of an enum's member, or of an object's class.</summary>
    public static T? GetCustomAttribute<T>(object? target, bool inherit) where T : Attribute
    {
        // Enum must come before ValueType, being one itself. Other boxed values give null, as does
        // an enum value without a member of its own.
        MemberInfo? member = target switch
        {
            null => null,
            Type type => type,
            Enum value => value.GetType().GetField(value.ToString()),
            ValueType => null,
            _ => target.GetType(),
        };
        return member?.GetCustomAttributes<T>(inherit).FirstOrDefault();
    }
}
