/*
 * Turns one box of the server's answer into rows copied from a template. DeserializeLineupList
 * wraps the box in LineupData, which finds the first line of either group, and in BoxItemData,
 * which works out what a row says. The is_lineup flag is handed down to the lines: it swaps what
 * is left for full totals and leaves the group sums empty. The data is kept, so step tells which
 * box was listed last.
 */
using static VIDA.Showing;

namespace VIDA;

/// <summary>Lists the prizes of one box.</summary>
public class BoxGachaLineupListWindow : Component
{
    public SerializeValueBehaviour RowTemplate;

    private LineupData? m_LineupData;

    /// <summary>
    /// Reads 1 until a box has been listed.
    /// </summary>
    public int step => m_LineupData?.step ?? 1;

    /// <param name="is_lineup">Shows how many a full box holds, not how many are left.</param>
    public void DeserializeLineupList(JSON_BoxGachaSteps box, bool is_lineup)
    {
        m_LineupData = new(box, is_lineup);
        // A single top prize is enough for the others to be headed as the rest; without one they
        // are simply the prizes.
        string others = Array.Exists(m_LineupData.box_items, static line => line.isFeatureItem) ? "sys.FAIR_DIP_REST" : "sys.FAIR_DIP_PRIZES";
        RowTemplate.Repeat(m_LineupData.box_items, (row, line) =>
        {
            var values = row.m_List;
            DataSource.Bind(row.GameObject, line.reward);
            values.SetActive("feature_badge", line.isFeatureItem);
            values.SetActive("pickup", line is { isFirst: true, isFeatureItem: true });
            values.SetActive("item_top", line is { isFirst: true, isFeatureItem: false });
            Put(values.GetComponent<Label>("sys.FAIR_DIP_REST"), Words(others));
            values.SetActive("gone", line.IsGone);
            Put(values.GetComponent<Label>("remain"), line.Remain);
            // Both labels get the sum of the row's own group, and both are hidden in a lineup,
            // where that text is empty.
            foreach (string sum in new[] { "remain_all_feature", "remain_all_normal" })
            {
                Put(values.GetComponent<Label>(sum), line.RemainOfGroup);
                Reveal(values.GetComponent<Label>(sum), line.RemainOfGroup != "");
            }
        });
    }

    /// <summary>A box with its prizes in the server's order.</summary>
    public class LineupData
    {
        public LineupData(JSON_BoxGachaSteps json, bool is_lineup)
        {
            // DistinctBy keeps the first line for each answer, so at most two remain: flags 0, 0,
            // 1, 1 give the first and the third line.
            var firsts = json.box_items.DistinctBy(static line => line.is_feature_item == 1).ToList();
            (step, box_items) = (json.step, Array.ConvertAll(json.box_items, line => new BoxItemData(json, line, firsts.Contains(line), is_lineup)));
        }

        public int step { get; }

        public BoxItemData[] box_items { get; }
    }

    /// <summary>One line of prizes. The first of the top prizes and the first of the others carry a heading.</summary>
    public class BoxItemData(JSON_BoxGachaSteps box, JSON_BoxGachaItems line, bool is_first, bool is_lineup)
    {
        public bool isFeatureItem => line.is_feature_item == 1;

        public bool isFirst => is_first;

        /// <summary>
        /// A lineup describes a full box, so nothing in it is gone even when remain_num is 0.
        /// </summary>
        public bool IsGone => !is_lineup && line.remain_num == 0;

        /// <summary>
        /// With 3 of 10 left, a lineup writes 10, and the present box fills its text with 3 and 10.
        /// </summary>
        public string Remain => is_lineup ? Written.Number(line.total_num) : Words("sys.TEXT_DENOMINATOR", line.remain_num, line.total_num);

        public string RemainOfGroup => is_lineup ? ""
            : isFeatureItem ? Words("sys.TEXT_DENOMINATOR", box.remain_num_feature, box.total_num_feature)
            : Words("sys.TEXT_DENOMINATOR", box.remain_num_normal, box.total_num_normal);

        public GachaDropData reward { get; } = Read(line);

        private static GachaDropData Read(JSON_BoxGachaItems line)
        {
            var drop = new GachaDropData();
            // Coins go before gold, and both before the item fields: a line with coin 50 becomes a
            // "coin" drop of 50, whatever its itype says. A "lineup_set" is read as an item.
            drop.Deserialize(line.coin > 0 ? new() { type = "coin", num = line.coin } : line.gold > 0 ? new() { type = "gold", num = line.gold }
                : new Json_DropInfo { type = line.itype == "lineup_set" ? "item" : line.itype, iname = line.iname, num = line.num });
            return drop;
        }
    }
}
