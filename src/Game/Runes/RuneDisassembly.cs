namespace VIDA;

/// <summary>What taking a rune apart gives, by how well it went.</summary>
public partial class RuneDisassembly
{
    public readonly List<Materials> success = [];
    public readonly List<Materials> great = [];
    public readonly List<Materials> super = [];

    public partial class Materials
    {
        public ItemParam? item;
        public short num;
    }

    public bool Deserialize(JSON_RuneMaterial json, MasterParam? master_param)
    {
        master_param ??= MasterParam.Current;
        if (master_param == null)
        {
            DebugUtility.LogError("GameManager.Instance.MasterParam を読み込んだ後に RuneDisassembly をデシリアライズしてください");
            return false;
        }
        foreach (var entry in (json.disassembly ?? []).Where(entry => entry != null))
        {
            Add(success, entry.success_item, entry.success_num);
            Add(great, entry.great_item, entry.great_num);
            Add(super, entry.super_item, entry.super_num);
        }
        return true;

        void Add(List<Materials> materials, string? iname, int num)
        {
            if (string.IsNullOrEmpty(iname)) return;
            var item = master_param.GetItemParam(iname);
            if (item == null) DebugUtility.LogError(iname + "がItemシートに存在しません");
            materials.Add(new Materials { item = item, num = (short)num });
        }
    }
}
