namespace Brimwold;

/// <summary>The qualities of equipment: the last two digits of its id. Those with a number have risen within their colour.</summary>
public enum EquipQualityType
{
    eWhite = 1, eGreen, eBlue,
    ePurple, ePurple1, ePurple2,
    eOrange, eOrange1, eOrange2, eOrange3,
    eRed, eRed1, eRed2, eRed3, eRed4,
}
