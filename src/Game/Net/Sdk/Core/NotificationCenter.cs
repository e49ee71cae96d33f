/*
 * Routes messages from senders to components without either knowing the other. Each message type
 * has its own ObserverList, created by AddObserver and dropped once empty. Post looks up the list
 * by the static type T, so observers of a base type don't hear a message posted as a derived one.
 */
using Engine;

namespace Vrn.Components;

public delegate void NotificationObserver<in T>(T message);

/// <summary>Delivers messages by their type to components that asked for them.</summary>
public sealed class NotificationCenter
{
    private static NotificationCenter? _instance;

    private readonly Dictionary<Type, ObserverList> observers = [];

    public static NotificationCenter Instance => _instance ??= new NotificationCenter();

    /// <summary>Only a component's own methods can observe. Asking twice changes the sender.</summary>
    /// <param name="sender">Whom to listen to; null listens to all.</param>
    public void AddObserver<T>(NotificationObserver<T> observer, object? sender = null)
    {
        if (!observers.TryGetValue(typeof(T), out var list)) observers[typeof(T)] = list = new ObserverList();
        list.AddObserver(observer, sender);
        // The list may have refused the handler, which would leave a new list empty.
        DropIfEmpty(typeof(T));
    }

    public void Post<T>(T message, object? sender = null) => With(typeof(T), list => list.Post(message, sender));
    public void RemoveObserver<T>(NotificationObserver<T> observer) => With(typeof(T), list => list.RemoveObserver(observer));
    public void RemoveObserversWithSender<T>(object sender) => RemoveObserversWithSender(typeof(T), sender);
    public void RemoveObserversWithSender(Type type, object sender) => With(type, list => list.RemoveObserversWithSender(sender));

    public void RemoveObserversWithSender(object sender)
    {
        // Works on a copy of the keys, since removing the last observer also removes its key.
        foreach (var type in observers.Keys.ToArray()) RemoveObserversWithSender(type, sender);
    }

    private void With(Type type, Action<ObserverList> act)
    {
        if (!observers.TryGetValue(type, out var list)) return;
        act(list);
        DropIfEmpty(type);
    }

    private void DropIfEmpty(Type type)
    {
        // Looks the list up again, because a handler run by Post may already have removed or
        // replaced it.
        if (observers.TryGetValue(type, out var list) && list.isEmpty) observers.Remove(type);
    }

    private sealed record Observer(Component target, Delegate handler, object? sender);

    private sealed class ObserverList
    {
        private readonly List<Observer> aliveObservers = [];

        public bool isEmpty => aliveObservers.Count == 0;

        public void AddObserver(Delegate handler, object? sender)
        {
            // Static methods and lambdas that capture local variables have no component as their
            // target and are ignored without an error.
            if (handler.Target is not Component target) return;
            // Delegates are equal if method and target are equal, so a newly created delegate for
            // the same method finds the old entry. That entry keeps its place in the order.
            int known = aliveObservers.FindIndex(o => o.handler.Equals(handler));
            if (known < 0) aliveObservers.Add(new Observer(target, handler, sender));
            else aliveObservers[known] = aliveObservers[known] with { sender = sender };
        }

        public void RemoveObserver(Delegate handler) => aliveObservers.RemoveAll(o => o.handler.Equals(handler));

        public void RemoveObserversWithSender(object sender) => aliveObservers.RemoveAll(o => ReferenceEquals(o.sender, sender));

        /// <summary>The newest hears it first. Handlers may add and remove observers meanwhile.</summary>
        public void Post<T>(T message, object? sender)
        {
            // Walks a copy backwards: added as A, B, C, they hear it as C, B, A. One removed
            // meanwhile still gets this message; one added meanwhile doesn't.
            foreach (var observer in aliveObservers.ToArray().Reverse())
            {
                // A disabled component misses the message but stays registered; only destroyed
                // ones are cleared out below.
                if (!observer.target.Exists() || !observer.target.Enabled) continue;
                if (observer.sender is null || ReferenceEquals(observer.sender, sender)) ((NotificationObserver<T>)observer.handler)(message);
            }
            aliveObservers.RemoveAll(static o => !o.target.Exists());
        }
    }
}
