/*
 * Keeps one SimpleRepository for each entity type in a single static instance. Update takes an
 * answer, pushes its changed entities, then removes the named keys and raises ver last. Pushes and
 * removals of known keys post a notification with a sender object that belongs to the key, which
 * is how observers of a single entity are told apart from those of a whole type. Readers go
 * through Get and GetAll, which give copies from the same live list.
 */
using Vrn.Components;
using Vrn.Core;
using Vrn.DOM;
using Vrn.DOM.MiniJSON;

namespace Vrn.Network.Data;

/// <summary>All entities by type. Answers fill it with the members "update_models" and "remove_models".</summary>
public sealed class EntityRepository
{
    private const string ModelName = "Vrn.Data.Model.{0}";

    private static readonly EntityRepository repository = new();

    private readonly Dictionary<Type, ISimpleRepository> entityRepositories = [];

    public interface ISimpleRepository
    {
        void Push(IEntity entity, bool isPermanent);
        void Remove(string key);
        void AllClear();
        void CacheClear();
    }

    /// <summary>Grows with every answer and is never 0 again.</summary>
    public static uint ver { get; set; }

    public static T? Get<T>(string key) where T : class, IEntity => GetAll<T>().TryGetValue(key, out var found) ? found : null;
    public static EntityList<T> GetAll<T>() where T : class, IEntity => Of<T>().PublicList;

    /// <summary>Lets an observer hear of changes to one entity, or to all of its type.</summary>
    public static void Subscribe<T>(NotificationObserver<EntityNotification<T>> observer, T? sender = null) where T : class, IEntity =>
        NotificationCenter.Instance.AddObserver(observer, sender is null ? null : Of<T>().GetSender(sender.pk));

    public static void AllClear()
    {
        foreach (var one in repository.entityRepositories.Values) one.AllClear();
    }

    public static void CacheClear()
    {
        foreach (var one in repository.entityRepositories.Values) one.CacheClear();
    }

    /// <summary>
    /// Updates run before removals, so a key named in both ends up removed. Observers are told
    /// during these loops, before ver changes.
    /// </summary>
    public static void Update(IObject root)
    {
        foreach (var (type, elements) in Models(root, "update_models"))
        {
            foreach (var element in elements)
            {
                bool isPermanent = element.GetObject().TryGetValue("_is_mine", out var mine) && mine.ToBool();
                // A model with a constructor for IObject gets the parsed element itself; the
                // others get what Json.Deserialize makes of it.
                object? source = AssemblySupport.GetConstructor(type, typeof(IObject)) is null ? Json.Deserialize(element) : element.GetObject();
                repository.GetRepository(type).Push(AssemblySupport.CreateInstance<IEntity>(type, source), isPermanent);
            }
        }
        foreach (var (type, keys) in Models(root, "remove_models"))
            foreach (var key in keys) repository.GetRepository(type).Remove(key.ToString());
        // After the largest value comes 1, not 0, because a new Entity starts with 0: its first
        // IsUpdatedOnce is then true once an answer has come.
        ver = ver == uint.MaxValue ? 1 : ver + 1;
    }

    /// <summary>
    /// The type is known only at run time, so the generic repository is made by reflection. It is
    /// kept, because its lists and senders must be the same ones at each call.
    /// </summary>
    public ISimpleRepository GetRepository(Type type)
    {
        if (!entityRepositories.TryGetValue(type, out var found))
            entityRepositories[type] = found = AssemblySupport.CreateInstance<ISimpleRepository>(typeof(SimpleRepository<>).MakeGenericType(type));
        return found;
    }

    private static SimpleRepository<T> Of<T>() where T : class, IEntity => (SimpleRepository<T>)repository.GetRepository(typeof(T));

    private static IEnumerable<(Type, IArray)> Models(IObject root, string member)
    {
        // An answer without the member yields nothing, and below, a model name for which no type
        // is found is skipped.
        if (!root.TryGetValue(member, out var models)) yield break;
        foreach (var model in models.GetObject())
            if (AssemblySupport.GetType(string.Format(ModelName, model.Name)) is { } type) yield return (type, model.Value.GetArray());
    }

    public sealed class SimpleRepository<T> : ISimpleRepository where T : class, IEntity
    {
        private readonly SortedList<string, T> entityList = new(StringComparer.Ordinal);
        private readonly SortedList<string, T> permanentEntitityList = new(StringComparer.Ordinal);
        /// <summary>
        /// CacheClear replaces this dictionary, so it can't be readonly like the two lists.
        /// </summary>
        private Dictionary<string, object> senderList = [];

        public SimpleRepository() => PublicList = new EntityList<T>(entityList);

        public EntityList<T> PublicList { get; }

        /// <summary>Stands for an entity as the source of its notifications.</summary>
        public object? GetSender(string key) => senderList.GetValueOrDefault(key);

        void ISimpleRepository.Push(IEntity entity, bool isPermanent) => Push((T)entity, isPermanent);

        public void Push(T entity, bool isPermanent)
        {
            // The sender outlives the entity object: a second push of the same key replaces the
            // entity but keeps the sender, so observers of that key stay connected.
            if (!senderList.TryGetValue(entity.pk, out object? sender)) senderList[entity.pk] = sender = new object();
            entityList[entity.pk] = entity;
            if (isPermanent) permanentEntitityList[entity.pk] = entity;
            NotificationCenter.Instance.Post(new EntityNotification<T>(entity, EntityNotificationType.Update), sender);
        }

        public void Remove(string key)
        {
            permanentEntitityList.Remove(key);
            // A key that isn't held posts nothing. For a held key a sender exists, since Push sets
            // both and the clearing methods keep them in step.
            if (!entityList.Remove(key, out var removed)) return;
            senderList.Remove(key, out object? sender);
            // Posting comes before Forget; the other way round, observers of this entity would
            // miss its removal.
            NotificationCenter.Instance.Post(new EntityNotification<T>(removed, EntityNotificationType.Remove), sender);
            Forget(sender!);
        }

        /// <summary>
        /// Observers tied to a sender are dropped before the senders are lost. No Remove
        /// notification is posted, here or in CacheClear.
        /// </summary>
        public void AllClear()
        {
            foreach (object sender in senderList.Values) Forget(sender);
            entityList.Clear();
            permanentEntitityList.Clear();
            senderList.Clear();
        }

        /// <summary>Keeps only what is the player's own.</summary>
        public void CacheClear()
        {
            foreach (var (key, sender) in senderList)
                if (!permanentEntitityList.ContainsKey(key)) Forget(sender);
            // The list is emptied and refilled, not replaced, because PublicList reads this very
            // object.
            entityList.Clear();
            foreach (var (key, entity) in permanentEntitityList) entityList.Add(key, entity);
            senderList = senderList.Where(s => permanentEntitityList.ContainsKey(s.Key)).ToDictionary();
        }

        private static void Forget(object sender) => NotificationCenter.Instance.RemoveObserversWithSender<EntityNotification<T>>(sender);
    }
}
