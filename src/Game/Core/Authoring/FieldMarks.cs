namespace VIDA;

// Tell an authoring tool what a stored field holds, so that it can offer the right choices. The game itself never asks.

/// <summary>Base of the marks on fields.</summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class FieldMark : Attribute;

/// <summary>An actor of the script.</summary>
public sealed class StringIsActorID : FieldMark;

/// <summary>An actor chosen from those of the script.</summary>
public sealed class StringIsActorList : FieldMark;

/// <summary>Who speaks.</summary>
public sealed class StringIsCharaType : FieldMark;

/// <summary>The mood of who speaks.</summary>
public sealed class StringIsCharaEmo : FieldMark;

public sealed class StringIsCharacterID : FieldMark;

/// <summary>A unit of the character database.</summary>
public sealed class StringIsCharacterDBList : FieldMark;

public sealed class StringIsDemoAnimationID : FieldMark;

/// <summary>An id that a <see cref="GameObjectID"/> carries.</summary>
public sealed class StringIsGameObjectID : FieldMark;

/// <summary>A cell of the map.</summary>
public sealed class StringIsGrid : FieldMark;

public sealed class StringIsJobID : FieldMark;

public sealed class StringIsJobIDPopup : FieldMark;

/// <summary>A unit that only the script knows.</summary>
public sealed class StringIsLocalUnitID : FieldMark;

public sealed class StringIsLocalUnitIDPopup : FieldMark;

/// <summary>An object of the script.</summary>
public sealed class StringIsObjectList : FieldMark;

/// <summary>How much life must be left.</summary>
public sealed class StringIsRestHP : FieldMark;

public sealed class StringIsSceneID : FieldMark;

public sealed class StringIsSceneIDPopup : FieldMark;

/// <summary>The skill that the script waits for.</summary>
public sealed class StringIsTargetSkill : FieldMark;

/// <summary>The unit that the script waits for.</summary>
public sealed class StringIsTargetUnit : FieldMark;

public sealed class StringIsUnitID : FieldMark;

public sealed class IntIsSkillCond : FieldMark;

public sealed class IntIsSkillElem : FieldMark;

public sealed class IntIsSkillTiming : FieldMark;

/// <summary>Whose picture stands there.</summary>
public sealed class CharaID : FieldMark;

/// <summary>The template of a standing picture.</summary>
public sealed class ObjectIsStandTemplate : FieldMark;

/// <summary>An enumeration of which several members may be set.</summary>
public sealed class BitMaskAttribute : FieldMark;

/// <summary>A number shown as four letters.</summary>
public sealed class FourCC : FieldMark;

/// <summary>An array that authors may lengthen.</summary>
public sealed class FlexibleArray : FieldMark;

/// <summary>Shown, but not to be changed.</summary>
public sealed class ReadOnly : FieldMark;
