namespace VIDA;

/// <summary>What taking the chosen runes apart costs, and what it gives at least.</summary>
public class RuneDrawDisassemblyInfo : Component
{
    public Label mTextZeny, mTextSelectedNum;
    public GameObject mTextRarityWarning;
    public GrowthRow mIconObj;

    public void SetParam(int zeny, int selected_count, int selected_max, bool is_rarity_warning, IEnumerable<RuneDisassembly.Materials> materials)
    {
        (mTextZeny.Text, mTextSelectedNum.Text) = (Written.Number(zeny), Written.Of(selected_count, selected_max));
        mTextRarityWarning.SetActive(is_rarity_warning);
        mIconObj.Repeat(materials, static (row, material) => row.Show(material.item!, material.num));
    }
}
