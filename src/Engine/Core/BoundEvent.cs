/*
 * Provides events with two kinds of listeners: calls stored as data, which name a target and a
 * method, and delegates added by code, which are not serialized. Bind turns a method into a
 * BoundCall through Store; Add only extends the delegate. Invoke on an event first runs the stored
 * calls by reflection, then the delegates one by one, and logs what a listener throws so that the
 * next still runs. The variants differ in how many arguments they pass on.
 */
using System.Reflection;

namespace Engine;

/// <summary>What a stored call passes on.</summary>
public enum BoundArgument
{
    None,

    /// <summary>The event's own arguments.</summary>
    Event,
    Object,
    Text,
    Whole,
    Real,
    Flag,
}

/// <summary>A call from data: a method of an object, with a fixed argument or the event's own.</summary>
[Serializable]
public sealed class BoundCall
{
    public EngineObject? Target;
    public string Method = "";
    /// <summary>
    /// Selects which of the fields below is passed; the others are ignored.
    /// </summary>
    public BoundArgument Argument;
    public EngineObject? Object;
    public string Text = "";
    public int Whole;
    public float Real;
    public bool Flag;

    internal void Invoke(object?[] own)
    {
        // A call whose target is missing or gone is skipped without a message.
        if (!EngineObject.Exists(Target)) return;
        object?[] arguments = Argument switch
        {
            BoundArgument.None => [],
            BoundArgument.Event => own,
            BoundArgument.Object => [Object],
            BoundArgument.Text => [Text],
            BoundArgument.Whole => [Whole],
            BoundArgument.Real => [Real],
            _ => [Flag],
        };
        // The method is looked up by name and arguments at each call, so renaming a method breaks
        // stored calls only when they run.
        var method = MethodBinding.Find(Target!.GetType(), Method, arguments);
        if (method is null)
        {
            EngineLog.Error($"{Target} has no method {Method} for a stored call.");
            return;
        }
        try
        {
            method.Invoke(Target, arguments);
        }
        catch (TargetInvocationException e)
        {
            // Reflection wraps what the method throws, so the inner exception is the one worth
            // logging. Catching it here lets the remaining calls run.
            EngineLog.Exception(e.InnerException ?? e, Target);
        }
    }
}

/// <summary>Listeners of an event: calls from data first, then those added by code, in order.</summary>
[Serializable]
public abstract class BoundEventBase
{
    [Stored] private List<BoundCall> calls = [];

    /// <summary>The calls that are stored with the object; they survive <c>RemoveAll</c>.</summary>
    public List<BoundCall> Calls => calls;

    /// <summary>Stores a call. Method groups only: data can't name a lambda.</summary>
    protected void Store(Delegate method, BoundArgument argument, object? value = null)
    {
        // Static methods have no target, and a lambda that captures locals has a helper object as
        // its target, so both are refused here.
        if (method.Target is not EngineObject target)
            throw new ArgumentException($"{method.Method.Name} is no method of an engine object, so it can't be stored.");
        // Only the field that fits the value's type is filled: 5 sets Whole to 5 and leaves Text
        // empty and Real at 0.
        calls.Add(new BoundCall
        {
            Target = target,
            Method = method.Method.Name,
            Argument = argument,
            Object = value as EngineObject,
            Text = value as string ?? "",
            Whole = value is int i ? i : 0,
            Real = value is float f ? f : 0,
            Flag = value is true,
        });
    }

    /// <summary>
    /// The kind follows from the value, not from T, so a null string is stored as Object and passes
    /// null.
    /// </summary>
    protected void StoreFixed<T>(Action<T> method, T value) => Store(method, value switch
    {
        string => BoundArgument.Text,
        int => BoundArgument.Whole,
        float => BoundArgument.Real,
        bool => BoundArgument.Flag,
        EngineObject or null => BoundArgument.Object,
        _ => throw new ArgumentException($"A stored call can't pass a {typeof(T).Name}."),
    }, value);

    protected void CallStored(params object?[] own)
    {
        // Runs over a copy, because a call may change the stored list; such changes count from the
        // next Invoke.
        foreach (var call in calls.ToArray()) call.Invoke(own);
    }

    /// <summary>One that fails doesn't silence those behind it.</summary>
    protected static void CallEach<T>(T? listeners, Action<T> call) where T : Delegate
    {
        // Invoking the combined delegate would stop at the first exception, so its parts are
        // called singly. Null listeners give an empty loop.
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                call(listener);
            }
            catch (Exception e)
            {
                EngineLog.Exception(e);
            }
        }
    }
}

[Serializable]
public sealed class BoundEvent : BoundEventBase
{
    /// <summary>
    /// Not serialized, so code has to add its listeners again after loading; stored calls come back
    /// with the data.
    /// </summary>
    [NonSerialized] private Action? listeners;

    public void Add(Action listener) => listeners += listener;
    public void RemoveAll() => listeners = null;
    public void Bind(Action method) => Store(method, BoundArgument.None);
    public void Bind<T>(Action<T> method, T value) => StoreFixed(method, value);

    public void Invoke()
    {
        if (Calls.Count > 0) CallStored();
        // The field is read only after the stored calls, so a listener that one of them adds still
        // runs this time. One added by a listener waits for the next Invoke.
        CallEach(listeners, static listener => listener());
    }
}

[Serializable]
public sealed class BoundEvent<T> : BoundEventBase
{
    [NonSerialized] private Action<T>? listeners;

    public void Add(Action<T> listener) => listeners += listener;
    /// <summary>
    /// Takes out the last equal listener and does nothing if there is none. A lambda has to be kept
    /// in a variable to be removed.
    /// </summary>
    public void Remove(Action<T> listener) => listeners -= listener;
    public void RemoveAll() => listeners = null;
    /// <summary>
    /// The stored method is called without the event's value; the overload below passes it on.
    /// </summary>
    public void Bind(Action method) => Store(method, BoundArgument.None);
    public void Bind(Action<T> method) => Store(method, BoundArgument.Event);

    public void Invoke(T value)
    {
        // The check saves boxing the value and building an array when nothing is stored.
        if (Calls.Count > 0) CallStored(value);
        CallEach(listeners, listener => listener(value));
    }
}

[Serializable]
public sealed class BoundEvent<T1, T2> : BoundEventBase
{
    [NonSerialized] private Action<T1, T2>? listeners;

    public void Add(Action<T1, T2> listener) => listeners += listener;
    /// <summary>
    /// Both arguments reach the method, in the order Invoke gets them.
    /// </summary>
    public void Bind(Action<T1, T2> method) => Store(method, BoundArgument.Event);

    public void Invoke(T1 first, T2 second)
    {
        if (Calls.Count > 0) CallStored(first, second);
        CallEach(listeners, listener => listener(first, second));
    }
}

/// <summary>
/// Has no Bind, so stored calls come from the data or through Calls; they get the three values if
/// their Argument is Event.
/// </summary>
[Serializable]
public sealed class BoundEvent<T1, T2, T3> : BoundEventBase
{
    [NonSerialized] private Action<T1, T2, T3>? listeners;

    public void Add(Action<T1, T2, T3> listener) => listeners += listener;

    public void Invoke(T1 first, T2 second, T3 third)
    {
        if (Calls.Count > 0) CallStored(first, second, third);
        CallEach(listeners, listener => listener(first, second, third));
    }
}

/// <summary>
/// As with three arguments, code can only add delegates here or put a BoundCall into Calls itself.
/// </summary>
[Serializable]
public sealed class BoundEvent<T1, T2, T3, T4> : BoundEventBase
{
    [NonSerialized] private Action<T1, T2, T3, T4>? listeners;

    public void Add(Action<T1, T2, T3, T4> listener) => listeners += listener;

    public void Invoke(T1 first, T2 second, T3 third, T4 fourth)
    {
        if (Calls.Count > 0) CallStored(first, second, third, fourth);
        CallEach(listeners, listener => listener(first, second, third, fourth));
    }
}
