using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

[Flags]
internal enum HookKinds
{
    None = 0,
    Start = 1,
    Update = 2,
    LateUpdate = 4,
    AppPause = 8,
    AppFocus = 16,
    AppQuit = 32,
    Early = 64,
}

/// <summary>Knows which hooks a class overrides, so that the loop visits only components that listen.</summary>
internal static class HookTable
{
    private static readonly ConcurrentDictionary<Type, HookKinds> Known = new();

    public static HookKinds Of(Type type) => Known.GetOrAdd(type, Read);

    private static HookKinds Read(Type type)
    {
        var kinds = type.IsDefined(typeof(EarlyAttribute), inherit: true) ? HookKinds.Early : HookKinds.None;
        void Look(string name, HookKinds kind, params Type[] parameters)
        {
            if (Overrides(type, name, parameters)) kinds |= kind;
        }
        Look(nameof(Component.Start), HookKinds.Start);
        Look(nameof(Component.Update), HookKinds.Update);
        Look(nameof(Component.LateUpdate), HookKinds.LateUpdate);
        Look(nameof(Component.OnAppPause), HookKinds.AppPause, typeof(bool));
        Look(nameof(Component.OnAppFocus), HookKinds.AppFocus, typeof(bool));
        Look(nameof(Component.OnAppQuit), HookKinds.AppQuit);
        return kinds;
    }

    // A class may have a method of the same name that is no hook, so the slot is compared and not the name alone.
    private static bool Overrides(Type type, string name, Type[] parameters)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var t = type; t != null && t != typeof(Component); t = t.BaseType)
        {
            var method = t.GetMethod(name, own, parameters);
            if (method is { IsVirtual: true } && method.GetBaseDefinition().DeclaringType == typeof(Component)) return true;
        }
        return false;
    }
}
