namespace VIDA;

/// <summary>A path below the resources, to something of a certain class.</summary>
public abstract class ResourceMark(Type resourceType, string parentDirectory) : FieldMark
{
    public Type ResourceType = resourceType;
    public string ParentDirectory = parentDirectory;
}

public sealed class StringIsResourcePath(Type resourceType, string parentDirectory = "", string emptyLabel = "")
    : ResourceMark(resourceType, parentDirectory)
{
    public string EmptyLabel = emptyLabel;
}

public sealed class StringIsResourcePathPopup(Type resourceType, string parentDirectory = "") : ResourceMark(resourceType, parentDirectory);

/// <summary>What a story command puts into the scene.</summary>
public sealed class StringIsDemoResourcePath(Type resourceType, string parentDirectory = "") : ResourceMark(resourceType, parentDirectory);

/// <summary>A part of a figure in the character database.</summary>
public sealed class StringIsCharaDBResourcePopup(Type resourceType, string parentDirectory = "") : ResourceMark(resourceType, parentDirectory);
