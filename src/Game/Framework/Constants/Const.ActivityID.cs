/*
 * Names the ids of activities, so that code can ask for a particular one. The names are grouped
 * loosely by occasion and do not follow the order of the numbers, so look through the whole list
 * before giving out a new id. Being constants, the values are compiled into the code that uses
 * them.
 */
namespace Brimwold;

public static partial class Const
{
    /// <summary>Activities of the calendar.</summary>
    public static class ActivityID
    {
        public const int Christmas = 2103;
        public const int NewYearFes = 2105;
        public const int ChristmasGift = 2104;
        public const int SpringGift = 2116;
        public const int SpringGiftSec = 2117;
        /// <summary>
        /// Box ids do not share one range: this one is 3, the next four are 11 to 14, but PetUpBox
        /// is 2110.
        /// </summary>
        public const int UpBoxID = 3;
        public const int ChristmasUpBox_A = 11;
        public const int ChristmasUpBox_B = 12;
        public const int ChristmasUpBox_C = 13;
        public const int MonthlyUpBoxID = 14;
        public const int ChristmasPiggyId = 2101;
        public const int ChristmasIap = 2102;
        public const int PetUpBox = 2110;
        public const int SpringFestivalPiggyId = 2111;
        public const int SpringFestivalIap = 2112;
        public const int SpringFesFir = 2113;
        public const int SpringFesSec = 2114;
        public const int ValentineFes = 2115;
        /// <summary>
        /// The step from a festival to its gift varies, so never calculate one from the other:
        /// Valentine goes from 2115 to 2118, Christmas from 2103 to 2104, Kite from 2127 to 2129.
        /// </summary>
        public const int ValentineGift = 2118;
        public const int NewSpringCarnival_Fir = 2121;
        public const int NewSpringCarnival_Sec = 2122;
        public const int NewSpringGift_Fir = 2123;
        public const int NewSpringGift_Sec = 2124;
        public const int KiteCarnival_fir = 2127;
        public const int EasterCarnival_sec = 2128;
        public const int KiteGift_fir = 2129;
        public const int EasterGift_sec = 2130;
        public const int HydraIap = 2132;
        public const int LabourCarnival_fir = 2133;
        public const int MotherCarnival_sec = 2134;
        public const int LabourGift_fir = 2135;
        public const int MotherGift_sec = 2136;
    }
}
