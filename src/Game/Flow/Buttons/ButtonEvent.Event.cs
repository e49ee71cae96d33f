namespace VIDA;

public partial class ButtonEvent
{
    [Flags]
    public enum Flag
    {
        /// <summary>The widget is usable only while no button is locked.</summary>
        AUTOLOCK = 1,

        /// <summary>A drag that moved is neither a hold nor a click.</summary>
        DRAGMOVELOCK = 2,
    }

    public enum SelectableType
    {
        AUTO = 0,
        BUTTON = 1,
        TOGGLE = 2,
        TAB = 3,
    }

    /// <summary>What the widget sends for one kind of touch.</summary>
    [Serializable]
    public sealed class Event
    {
        public int trigger = (int)UiEventKind.PointerClick;

        /// <summary>Empty: never sent.</summary>
        public string eventName = "";

        /// <summary>A cue of <see cref="SystemSound"/>; negative for none.</summary>
        public int se = -1;
        public Flag flag;

        /// <summary>Handed to the listeners.</summary>
        public SerializeValueList valueList = new();

        public bool ignoreLock
        {
            get => IsFlag(Flag.IGNORELOCK);
            set => SetFlag(Flag.IGNORELOCK, value);
        }

        public bool hold
        {
            get => IsFlag(Flag.HOLD);
            set => SetFlag(Flag.HOLD, value);
        }

        public void SetFlag(Flag value, bool sw) => flag = sw ? flag | value : flag & ~value;

        public bool IsFlag(Flag value) => (flag & value) != 0;

        [Flags]
        public enum Flag
        {
            IGNORELOCK = 1,

            /// <summary>Sent by a long press.</summary>
            HOLD = 2,
        }
    }
}
