/*
 * Chooses how CalcSkillEffectValue joins a skill value to a target: 20 on 200 gives 220 with Add,
 * 240 with Scale and 20 with Fixed.
 */
namespace VIDA;

public enum SkillParamCalcTypes : byte
{
    Add,
    Scale,
    Fixed,
}
