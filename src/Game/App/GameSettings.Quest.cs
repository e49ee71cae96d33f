namespace VIDA;

public partial class GameSettings
{
    public QuestSettings Quest = new();

    /// <summary>How battles are shown and played.</summary>
    [Serializable]
    public partial class QuestSettings
    {
        /// <summary>Things that may stand on a map at once before skills set up no more.</summary>
        public int BreakObjAllowEntryMax = 10;

        /// <summary>Quests in which the machine uses every skill, whatever the player forbade.</summary>
        public List<QuestTypes>? InvalidSkillIgnoreQuestTypes = [];
    }
}
