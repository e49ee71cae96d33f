/*
 * Numbered by position, with NONE = 0 as the default value.
 */
namespace VIDA;

public enum eAIActionNoExecAct
{
    NONE,
    AI,
    USE_PROB_AND_AI,
    CHECK_NEXT,
}
