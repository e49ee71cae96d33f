namespace VIDA;

/// <summary>Whether summons go without their show, and whether lesser cards are taken apart at once.</summary>
public partial class GachaOptionData
{
    private bool m_is_skip_animation, m_auto_disassembly_rare2, m_auto_disassembly_rare3;

    public void Deserialize(Json_GachaOption? json)
    {
        if (json is null) return;
        m_is_skip_animation = json.is_skip_animation != 0;
        m_auto_disassembly_rare2 = json.auto_disassembly_rare2 != 0;
        m_auto_disassembly_rare3 = json.auto_disassembly_rare3 != 0;
    }
}
