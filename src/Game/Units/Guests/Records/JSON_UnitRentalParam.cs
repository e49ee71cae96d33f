/*
 * Wire form of a lending campaign: the lent unit, its period as text, the pt_max and ptup numbers,
 * and quests, each paired with a point value.
 */
namespace VIDA;

[Wire]
public partial class JSON_UnitRentalParam
{
    public string iname;
    public string unit;
    public string begin_at;
    public string end_at;
    public int pt_max;
    public int ptup_lv;
    public int ptup_evol;
    public int ptup_awake;
    public int ptup_job_lv;
    public int ptup_ability_lv;
    public int ptup_quest_main;
    public int ptup_quest_sub;
    public string notification;
    public QuestInfo[] quest_infos;

    [Wire]
    public partial class QuestInfo
    {
        public int point;
        public string quest_id;
    }
}
