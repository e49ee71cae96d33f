/*
 * Gives SceneBattle a callback that does nothing until replaced, so callers need no null check.
 */
namespace VIDA;

public partial class SceneBattle
{
    [NonSerialized] public Action OnQuestEnd = static () => { };
}
