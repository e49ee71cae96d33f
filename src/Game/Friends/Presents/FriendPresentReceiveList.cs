/*
 * Gathers single received presents into one entry per present name, with a count and the distinct
 * senders. Deserialize adds to the entries already held, so starting afresh takes a Clear first.
 */
namespace VIDA;

/// <summary>Presents that wait, gathered by kind.</summary>
public partial class FriendPresentReceiveList
{
    private readonly List<Param> m_List = new();

    public List<Param> list => m_List;
    public Param[] array => [.. m_List];
    public int count => m_List.Count;
    public Param? this[int index] => m_List.ElementAtOrDefault(index);

    public partial class Param
    {
        public FriendPresentItemParam? present;
        public string iname;
        public int num;
        public List<string> uids = new(); // who sent them
    }

    public void Clear() => m_List.Clear();

    public Param? GetParam(string iname) => m_List.Find(param => param.iname == iname);

    public void Deserialize(Json[]? jsons)
    {
        if (jsons == null) throw new InvalidJSONException();
        foreach (var json in jsons)
        {
            if (json == null) continue;
            var param = GetParam(json.pname);
            if (param == null)
            {
                param = new Param { iname = json.pname, present = GameManager.Instance.MasterParam.GetFriendPresentItemParam(json.pname) };
                m_List.Add(param);
            }
            param.num++;
            // num grows with every present, but a sender is listed once: two from friend A and one
            // from friend B give num 3 and two uids.
            if (!param.uids.Contains(json.fuid)) param.uids.Add(json.fuid);
        }
    }
}
