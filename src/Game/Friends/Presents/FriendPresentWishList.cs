/*
 * Keeps the wishes in three fixed slots, with null for a free one. Set takes slots from 0, while
 * Deserialize reads priorities from 1 and subtracts one.
 */
namespace VIDA;

/// <summary>The three presents that the player would like most.</summary>
public partial class FriendPresentWishList
{
    private readonly FriendPresentItemParam?[] m_Array = new FriendPresentItemParam?[3];

    public FriendPresentItemParam? this[int index] => m_Array.ElementAtOrDefault(index);

    public FriendPresentItemParam?[] array => m_Array;
    public int count => m_Array.Length;

    public void Clear() => Array.Clear(m_Array);

    public void Set(string iname, int priority)
    {
        if (0 <= priority && priority < m_Array.Length)
            m_Array[priority] = GameManager.Instance.MasterParam.GetFriendPresentItemParam(iname);
    }

    public void Deserialize(Json[]? jsons)
    {
        if (jsons == null) throw new InvalidJSONException();
        // Comes after the null check, so a missing answer throws with the old wishes intact;
        // places the answer leaves out end up free.
        Clear();
        foreach (var json in jsons)
        {
            if (json == null) continue;
            if (json.priority < 1 || json.priority > m_Array.Length)
            {
                DebugUtility.LogError($"ウィッシュリスト優先の範囲は 1 ~ {m_Array.Length} まで > {json.priority}");
                continue;
            }
            // Priority 3 fills slot 2. An unknown name leaves its slot as it is, and a later entry
            // for the same place wins.
            if (GameManager.Instance.MasterParam.GetFriendPresentItemParam(json.iname) is { } present) m_Array[json.priority - 1] = present;
        }
    }
}
