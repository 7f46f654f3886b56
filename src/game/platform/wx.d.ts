/// <reference types="minigame-api-typings/types/wx/lib.wx.api" />
