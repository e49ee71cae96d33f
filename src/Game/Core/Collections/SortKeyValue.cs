namespace VIDA;

/// <summary>An entry of a list that is sorted by key.</summary>
public class SortKeyValue<T1, T2>
{
    public T1 mValue = default!;
    public T2 mKey = default!;
}
