/*
 * Ties a buff name to the attack detail by which SkillRevivalParam.GetAttackDetailTypesBuff finds
 * it.
 */
namespace VIDA;

public partial class SkillRevivalBuffList
{
    public AttackDetailTypes atk_det;
    public string buff = "";
}
