/*
 * Lets callers read and set weak references through variables that may be null, without a null
 * check of their own.
 */
namespace Vrn.Support;

/// <summary>Weak references with a type, which may be absent themselves.</summary>
public static class SupportExtentions
{
    public static T? Get<T>(this WeakReference? reference) where T : class => (T?)reference?.Target;

    /// <summary>
    /// Callers must store the result: for a null reference it is a new object that their variable
    /// doesn't hold yet.
    /// </summary>
    public static WeakReference Set(this WeakReference? reference, object? target)
    {
        if (reference is null) return new WeakReference(target);
        reference.Target = target;
        return reference;
    }

    public static bool TryGet<T>(this WeakReference? reference, out T? target) where T : class
    {
        target = reference.Get<T>();
        return reference?.IsAlive == true;
    }
}
