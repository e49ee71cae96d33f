namespace Vrn.Network.Data;

/// <summary>A record of the server that answers keep up to date, known by its key.</summary>
public interface IEntity
{
    string pk { get; }
    void Update();
    void ResolveRefs();
    IEntity Clone();
}

public abstract class Entity<T> : IEntity where T : Entity<T>
{
    private uint ver;

    public virtual string pk { get; set; } = "";

    /// <summary>True once after each answer that brought records.</summary>
    public bool IsUpdatedOnce
    {
        get
        {
            bool updated = ver != EntityRepository.ver;
            ver = EntityRepository.ver;
            return updated;
        }
    }

    public abstract void Update();
    public abstract void ResolveRefs();
    public T Clone() => (T)MemberwiseClone();
    IEntity IEntity.Clone() => Clone();
}

public enum EntityNotificationType
{
    Update = 0,
    Remove = 1,
}

public sealed record EntityNotification<T>(T Entity, EntityNotificationType NotificationType);
