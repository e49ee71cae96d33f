using System.Text;

namespace VIDA;

/// <summary>One thing that happened in a battle, for the scene to play back.</summary>
public abstract class BattleLog
{
    public virtual void Serialize(StringBuilder dst)
    {
    }

    public virtual void Deserialize(string log)
    {
    }
}
