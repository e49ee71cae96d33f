/*
 * Exposes the three saved summon switches read-only, for GachaOption and
 * FlowNode_ReqGachaOptionSet.
 */
namespace VIDA;

[Wire]
public partial class GachaOptionData
{
    public bool IsSkipAnimation => m_is_skip_animation;
    public bool IsAutoDisassemblyRare2 => m_auto_disassembly_rare2;
    public bool IsAutoDisassemblyRare3 => m_auto_disassembly_rare3;
}
