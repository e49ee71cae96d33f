using static VIDA.Showing;

namespace VIDA;

/// <summary>The prizes of one box, in the server's order. The first line of the top prizes and the first of the others carry a heading.</summary>
public class BoxGachaLineupListWindow : Component
{
    public SerializeValueBehaviour RowTemplate;

    public int step { get; private set; } = 1;

    /// <param name="is_lineup">Shows how many a full box holds, not how many are left.</param>
    public void DeserializeLineupList(JSON_BoxGachaSteps box, bool is_lineup)
    {
        step = box.step;
        var firsts = box.box_items.DistinctBy(static line => line.is_feature_item == 1).ToList();
        RowTemplate.Repeat(box.box_items, (row, line) =>
        {
            var (values, isTop, drop) = (row.m_List, line.is_feature_item == 1, new GachaDropData());
            drop.Deserialize(line.coin > 0 ? new() { type = "coin", num = line.coin } : line.gold > 0 ? new() { type = "gold", num = line.gold }
                : new Json_DropInfo { type = line.itype == "lineup_set" ? "item" : line.itype, iname = line.iname, num = line.num, rare = -1 });
            DataSource.Bind(row.GameObject, drop);
            values.SetActive("feature_badge", isTop);
            values.SetActive("pickup", isTop && firsts.Contains(line));
            values.SetActive("item_top", !isTop && firsts.Contains(line));
            values.SetActive("gone", !is_lineup && line.remain_num == 0);
            Put(values.GetComponent<Label>("remain"), is_lineup ? Written.Number(line.total_num) : Left(line.remain_num, line.total_num));
            Put(values.GetComponent<Label>("remain_all_feature"), Left(box.remain_num_feature, box.total_num_feature));
            Put(values.GetComponent<Label>("remain_all_normal"), Left(box.remain_num_normal, box.total_num_normal));
        });

        string Left(int remain, int total) => is_lineup ? "" : Words("sys.TEXT_DENOMINATOR", remain, total);
    }
}
