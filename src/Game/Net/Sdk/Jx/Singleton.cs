namespace Jx;

/// <summary>A plain class that exists once.</summary>
public abstract class Singleton<T> where T : class, new()
{
    private static T? instance_;

    public static T Instance => instance_ ??= new T();
}
