namespace VIDA;

/// <summary>Holds the regular report of missions back. It begins held, until the sign-in has brought what the server knows.</summary>
public class UpdateTrophyLock
{
    private int lock_count = 1;

    public bool IsLock => lock_count > 0;

    public void Lock() => lock_count++;

    public void Unlock() => lock_count = Math.Max(lock_count - 1, 0);

    public void LockClear() => lock_count = 0;
}
